/*
 * Maps each route name to a lazily loaded screen, and derives from that one table both the names
 * `preload` accepts and the parameter types navigation checks. Separate screens bring their own
 * import function, while `screensIn` takes one for a whole group and an object of names with
 * options. The groups are spread into a single object, so a name used twice would silently take
 * the later entry. Blank lines matter as well: the route test splits this source at them and signs
 * in as a supplier for the names found in the block of `SupDrawer`, so that block must stay in one
 * piece.
 */
import { screen, screensIn, type Screen } from '@/patterns/lazyScreen';

/**
 * Every screen that can be opened by name, misspellings included; the first one opens the app.
 * A subject is one block: its entry, then its routes with their options. Each `import()` stands
 * inside its function on purpose: at the top it would load at the start.
 */
export const routes = {
  // Start, account and documents
  Loader: screen(() => import('./LoaderScreen')),
  Login: screen(() => import('./account/LoginScreen')),
  VerfiyPin: screen(() => import('./account/VerifyPin')),
  ChangePasswordMainIndex: screen(() => import('./account/ChangePasswordMainIndex')),
  PDFViewer: screen(() => import('./PDFViewer')),

  // The kit
  SearchHeader: screen(() => import('./SearchHeaderScreen')),

  // Shells and notifications
  KyvDrawer: screen(() => import('@/shells/client/KyvDrawer')),
  EmpDrawer: screen(() => import('@/shells/employee/Drawer')),
  NotificationIndex: screen(() => import('@/shells/notifications/NotificationIndex')),
  HrCoreBottomTab: screen(() => import('@/shells/hrCore/HrCoreBottomTab')),
  ProcurementBottomTab: screen(() => import('@/shells/procurement/ProcurementBottomTab')),

  // Dashboards
  ...screensIn(() => import('@/features/dashboards/screens'), {
    AttendanceDetails: {},
    AttendanceLog: { animation: 'slide_from_right' },
  }),
  ...screensIn(() => import('@/features/roleViews/screens'), {
    AllEmloyeeSupervisor: {},
    EmployeeSalary: {},
  }),

  // Employee applications
  ...screensIn(() => import('@/features/applications/screens'), {
    AllApplicationFromDash: {},
    HrLeaveApplicationMainIndex: {},
    LeaveApplicationMainIndex: {},
    LeaveApplicationDetails: {},
    CreateEditLeaveApplication: {},
    MovementApplicationMainIndex: {},
    MovementApplicationDetails: {},
    CreateEditMovementApplication: {},
    IOUApplicationMainIndex: {},
    IOUApplicationDetails: {},
    CreateEditIOUApplication: {},
    LoanApplicationMainIndex: {},
    LoanApplicationDetails: {},
    CreateEditLoanApplication: {},
    AttendanceAdjustmentMainIndex: {},
    AttendanceAdjustmentDetails: {},
    CreateAttendanceAdjustment: {},
    OvertimeApplicationMainIndex: {},
    OvertimeApplicationLandingDetails: {},
    CreateEditOvertimeApplication: {},
  }),

  // Supervisor approvals
  ...screensIn(() => import('@/features/approvals/screens'), {
    ApprovalMainIndexFromSupDash: {},
    LeaveApprovalMainIndex: {},
    LeaveNewApprovalDetails: {},
    MovementApprovalMainIndex: {},
    MovementNewApprovalDetails: {},
    OvertimeApprovalMainIndex: {},
    OvertimeApprovalDetails: {},
    LoanApprovalMainIndex: {},
    LoanApprovalDetails: {},
    IOUApprovalMainIndex: {},
    IOUApprovalDetails: {},
    IOUAdjustmentApprovalMainIndex: {},
    IOUAdjustmentApprovalDetails: {},
    AttendanceAdjustmentApprovalMainIndex: {},
    AttendanceAdjustmentApprovalDetails: {},
    LocationAndDeviceApprovalMainIndex: {},
    LocationAndDeviceApprovalDetails: {},
    RemoteAttendanceApprovalMainIndex: {},
    RemoteAttendanceApprovalDetails: {},
    MarketVisitApprovalMainIndex: {},
    MarketVisitApprovalDetails: {},
    AssignedLocationApprovalMain: {},
    AssignedLocationApprovalDetails: {},
  }),

  // Expenses
  ...screensIn(() => import('@/features/expenses/screens'), {
    ExpenseApplicationMainIndex: {},
    CreateEditExpenseApplication: {},
    ExpenseDetails: {},
    AddExpense: {},
    ExpenseBillDetails: {},
    ExpenseApprovalMainIndex: {},
    ExpenseApprovalDetails: {},
  }),

  // Attendance and location
  ...screensIn(() => import('@/features/attendance/screens'), {
    RemoteAttendanceMainIndex: {},
    LocationAndDeviceMainIndex: {},
    AddLocationIndex: {},
    RegLocationDetails: {},
    MarketVisitMainIndex: {},
    LocationAssignMainIndex: {},
    CreateEditNewLocationAssign: {},
    FaceCaptureAuth: {},
    WifiZoneMainIndex: {},
    WifiZoneCreate: {},
  }),

  // People directory and profile
  ...screensIn(() => import('@/features/people/screens'), {
    EmpolyeeSelfDetails: {},
    EmployeeAddEditSkill: {},
    EmpolyeeSkills: {},
    AllEmployeeDetails: {},
    EployeeDirectoryDetails: {},
    SendMsgToEmployee: {},
    EmployeeDirectoryFromHome: {},
    EmployeeAddLink: {},
    EmployeeDirectory: {},
    EmpManagement: {},
    EmpMngAllEmp: {},
    EmpMangement: {},
    EmployeeDirectoryNew: {},
    OrganizationalTreeIndex: {},
  }),

  // Pay slips
  ...screensIn(() => import('@/features/payslips/screens'), {
    PayslipDetails: {},
    PayslipDetailsKyv: {},
  }),

  // Notices
  ...screensIn(() => import('@/features/notices/screens'), {
    NoticeDetails: {},
  }),

  // Documents
  ...screensIn(() => import('@/features/documents/screens'), {
    DocRouteCreate: {},
    DocUpload: {},
    DocUploadFile: {},
    SendOrApproval: {},
    DocDetails: {},
    DocRouteDetails: {},
  }),

  // Meetings
  ...screensIn(() => import('@/features/meetings/screens'), {
    CreateMetting: {},
    TaskMeetDetails: {},
    CreateEditTask: {},
    CreateNewTaskIndex: {},
    MeetingTaskDetails: {},
    UpcomingAndTodaysTsk: {},
    AttendeOfTasks: {},
    ImportantTaskIndex: {},
    AssignToMeTaskIndex: {},
    PlannedMeeting: {},
    MeetingAgendaMainFromDash: {},
    ApprovalsMeetingAgenda: {},
    MettingAgendaMainIndex: {},
    MettingRoomList: {},
    AttendanceQrCode: {},
    AudioRecord: {},
    AttendeOfMeeting: {},
    MeetingDetails: {},
  }),

  // To-do tasks
  ...screensIn(() => import('@/features/todo/screens'), {
    EmployeeSelect: {},
    TodoMasterMainIndex: {},
    CreateEditToDo: {},
    ResponsePersonOfTodo: {},
    TodoDetails: {},
    EditTodoMaster: {},
    PrioritySetup: {},
  }),

  // Recognition
  ...screensIn(() => import('@/features/recognition/screens'), {
    CultureMainIndex: {},
    SendAppreciate: {},
    PeerAppreciate: {},
    SendAppreciatePreview: {},
    MyAcknowledgeIndex: {},
    PointSummary: {},
    AppreciateDetails: {},
    EmpAppreciationDetails: {},
    CreateAppreciate: {},
    AppreciateToEmp: {},
  }),

  // Performance and job roles
  ...screensIn(() => import('@/features/performance/screens'), {
    JobDescriptionIndex: {},
    JobDescriptionDetails: {},
    JobDescriptitonMatrix: {},
    ReportJobDescription: {},
    BehaviorLibrayIndex: {},
    CoreValuesDetails: {},
    CompetencyIndex: {},
    CopetencyDetails: {},
    MyTasksIndex: {},
    MyTaskDetails: {},
    PerformanceEntry: {},
    EnterAchievement: {},
    PerformanceLand: {},
    AchievementEntry: {},
    PerformanceManagementIndexNew: {},
    EsgManagement: {},
    CompetencyEdit: {},
    CompetencyCreate: {},
    KeyInteractionCreate: {},
    AddedCompentency: {},
    WorkflowBusinessTaskIndex: {},
    PolicyBusinessTaskIndex: {},
    SopBusinessTaskIndex: {},
    BusinessGoalIndex: {},
  }),

  // Workplace services
  ...screensIn(() => import('@/features/meals/screens'), {
    CafeteriaManageIndex: {},
  }),
  ...screensIn(() => import('@/features/desks/screens'), {
    OpenDeskIndex: {},
    AllPellowinSeats: {},
    SeatBookingInfo: {},
    PellowinCheckIn: {},
    OpenDeskAvailablity: {},
    OpenDeskQRCodeScan: {},
  }),
  ...screensIn(() => import('@/features/shares/screens'), {
    ShareExchangeMainIndex: {},
    AllShareExchangeData: {},
    BuyShareMainIndex: {},
    SellShareMainIndex: {},
    SellShareDetails: {},
    CreateSellingAdvertise: {},
    SellShareFromDetails: {},
  }),

  // Purchase requests
  ...screensIn(() => import('@/features/procurement/screens'), {
    PurchaseReqestIndex: {},
    CreateEditPurchase: {},
    AddItemForPurchase: {},
    DetailsItemForPurchase: {},
    PRStatementMainIndex: {},
  }),

  // Requests for quotation
  ...screensIn(() => import('@/features/procurement/screens'), {
    RequestQuotionMainIndex: {},
    RQDetails: {},
    CreateEditRQ: {},
    RFQAddedItemDetails: {},
    OtherInfoOfRFQ: {},
    AddSupplierOfRFQ: {},
    SupplierDetails: {},
    ItemDetailsFromRFQDetails: {},
    AddItemWithRef: {},
    AddItemWithoutRef: {},
    OtherInfoDetails: {},
  }),

  // Negotiation and bidding review
  ...screensIn(() => import('@/features/procurement/screens'), {
    QuotiationNegotiationMainIndex: {},
    NegotiationDetails: {},
    NegotiationSupplierDetails: {},
    SupplierChat: {},
    RFQItemDetails: {},
    RFQSupplierDetails: {},
    RFQOthersInfoDetails: {},
    ForeignSupplierWiseCSApproveEdit: {},
    ForeignNegotiationSupplierDetails: {},
  }),

  // Comparative statement review
  ...screensIn(() => import('@/features/procurement/screens'), {
    ComparativeStatementIndex: {},
    ComparativeStatementDetails: {},
    RFQDetailsForCS: {},
    CSDetailsForeign: {},
    RFQDetailsForCSForeign: {},
    BiddingInfoForeign: {},
    SupplierFullDetailsForeign: {},
    LocalCSDetailsForPOScreen: {},
  }),

  // The bids of a comparative statement
  ...screensIn(() => import('@/features/procurement/screens'), {
    SuppliersStatement: {},
    SingleSuppliersStatement: {},
    ItemStatement: {},
    ItemWiseStatementDetails: {},
    ItemWiseCSChat: {},
    SuppliersStatementForeign: {},
    ItemStatementForeign: {},
    SingleSuppliersStatementForeign: {},
    TermsConditionAndAttachmentForeign: {},
    ItemWiseStatementDetailsForeign: {},
    TermsConditionAndAttachment: {},
    SupplierBiddingDescription: {},
    LastPurchaseInformation: {},
    SingleItemWiseCSViewForeign: {},
  }),

  // Comparative statement creation
  ...screensIn(() => import('@/features/procurement/screens'), {
    SupplierWiseCSCreate: {},
    ItemWiseCSCreate: {},
    FirstAndSecondPlaceSupplier: {},
    SingleItemWiseCSCreate: {},
    SupplierWiseCSCreateForeign: {},
    FirstAndSecondPlaceSupplierForeign: {},
    ItemWiseCSCreateForeign: {},
    SingleItemWiseCSCreateForeign: {},
  }),

  // Purchase orders
  ...screensIn(() => import('@/features/procurement/screens'), {
    PurchaseOrderIndex: {},
    POFilterLanding: {},
    PODetails: {},
    POOrderItemsDetails: {},
    POOtherInfoDetails: {},
    ProductTrackingDetails: {},
    PurchaseOrderCreate: {},
    OtherInfoOfPO: {},
    POAddItemWithoutRef: {},
    POAddItemWithRef: {},
    POAddItemRFQWithRef: {},
    POSendMail: {},
    SupplierAddAndDetails: {},
    ReceivedDetailsMainIndex: {},
    ReceiveDetails: {},
    ReceivedPOAttachmentEditDelete: {},
    BillSummaryDetails: {},
    AdjustmentJournal: {},
    SupplierLedger: {},
  }),

  // Goods receipts and bill approval
  ...screensIn(() => import('@/features/procurement/screens'), {
    CreateGrn: {},
    GRNAddItemWithRef: {},
    GrnItemDetails: {},
    GrnIndex: {},
    GrnDetails: {},
    GrnPODetails: {},
    GRNLandingFilter: {},
    GRNAddItemWithoutRef: {},
    AddItemGrn: {},
    ApproveBillLanding: {},
    SingleApproveBillDetails: {},
  }),

  // Procurement approvals
  ...screensIn(() => import('@/features/procurement/screens'), {
    PurchaseRequestApproveIndex: {},
    PurchaseRequestApproveItemDetails: {},
    PuchaseRequestApproverList: {},
    PurchaseOrderApproveIndex: {},
    PurchaseOrderApprovalList: {},
    PurchaseRequestApproval: {},
    CSApproverList: {},
    ComparatiStatementApprovalIndex: {},
    CSapprovalSupplyWiseDetails: {},
    CSApprovalStatementDetails: {},
    CSsupplierWiseStatement: {},
    CSItemWiseDetails: {},
    CSItemWiseFullDetails: {},
    PurchaseOrderApprovalDetails: {},
    PurchaseOrderOtherInfoDetails: {},
    PurchasecOrderItemsDetails: {},
  }),

  // Supplier portal
  SupDrawer: screen(() => import('@/shells/supplier/SupplierDrawer')),
  SupplierMoreInfo: screen(() => import('@/shells/supplier/SupplierMoreInfo')),
  SupplierChangePassword: screen(() => import('@/shells/supplier/SupplierChangePassword')),
  ...screensIn(() => import('@/features/procurement/screens'), {
    RfqBiddingIndex: {},
    FaqDetails: {},
    BiddingTermsAndConditions: {},
    CreateBidding: {},
    CreateForeignBidding: {},
    AttachmentAndTermsCondition: {},
    BiddingDetails: {},
    BiddingHistoryViewDetails: {},
    ForeignBiddingHistoryDetails: {},
    OrderDeliveryIndex: {},
    DeliverDetails: {},
    OrderDelivery: {},
    OrderQuantityAndDeliverSummary: {},
    BillSubmitMainIndex: {},
    BillSubmitDetails: {},
    BillSubmitCreate: {},
    BillSubmitAdmin: {},
    SupplierItemSetupMainIndex: {},
    SupplierItemSetupCreateEdit: {},
  }),

  // Plant operations
  ...screensIn(() => import('@/features/plant/screens'), {
    OPEXMainIndex: {},
    AssestHealthCheck: {},
    CreateAssetHealthCheck: {},
    SaveHealthCheckStatus: {},
    MachineHealthDetails: {},
    AddItemProduction: {},
    CreateProduction: {},
    ProductionDetails: {},
    ProductionMainIndex: {},
    NFTEntryMainIndex: {},
    CreateEditNFT: {},
    AddNFTLossTime: {},
    NFTDetails: {},
    OEEMainIndex: {},
    TPMMainIndex: {},
  }),

  // Transport and fuel
  ...screensIn(() => import('@/features/transport/screens'), {
    AllRequistionMainIndex: {},
    AllEmpForTransport: {},
    TransportApprovalMain: {},
    TransportApprover: {},
    CarRequisitionDetails: {},
    CarRequisitionMainIndex: {},
    CreateCarRequisition: {},
    StandbyDriverAdding: {},
    StandbyReqApprovalDetails: {},
    StandbyReqApprovalMain: {},
    FuelDeliveryCreate: {},
    FuelDeliveryMain: {},
    FuelPurchaseMain: {},
    FuelQRCodeGenarate: {},
    FuelRequisitionMainIndex: {},
    FuelRequistionCreate: {},
    VehicleLogBookMainIndex: {},
    TripCreateMainIndex: {},
    EnterBills: {},
    TripExpenseApprovalMain: {},
    TripExpenseApprovalEditDetails: {},
    TransportDeliveryMainIndex: {},
    VehicleCreateIndex: {},
    FuelDeliveryReport: {},
    VehicleRequestMainIndex: {},
    CreateVehicleRequest: {},
    LoadingPointMainIndex: {},
  }),

  // Sales and CRM
  ...screensIn(() => import('@/features/sales/screens'), {
    InternalReferenceLanding: {},
    MakeCustomerIR: { animation: 'slide_from_right' },
    CRMMeetingMainIndex: {},
    CRMMainIndex: {},
    ComplainCreate: {},
    ComplainMainIndex: {},
    SalesMainIndex: {},
    SalesComplain: {},
    SalesComplainCreateEdit: {},
    SalesDetails: {},
    CustomerReportDetials: {},
    CustomerReportMainIndex: {},
    MasonProgramIndex: {},
    MasonProgramCreate: {},
    MasonProgramDetails: {},
    CustomerCreditLimit: {},
    CustomerCreditLimitDetails: {},
    MarketShareEntryMainIndex: {},
    MarketShareEntryCreateEdit: {},
    MarketShareEntryDetails: {},
    IhApprovalLanding: {},
    IhbApprovalDetails: {},
    LeadGenarationMainIndex: {},
  }),

  // Partner registration and password recovery
  ...screensIn(() => import('@/features/partners/screens'), {
    CustomerRegDirection: {},
    CustomerRegForm: {},
    CustomerRegLogin: {},
    CustomerRegNID: {},
    CustomerRegSignUp: {},
    CustomerRegProfile: {},
    WebviewForEmpReg: {},
  }),
  RecoverUserPassword: screen(() => import('./account/RecoverUserPassword')),
};

/** Fetches a screen's code while there is nothing else to do. */
export const preload = (name: keyof typeof routes) => routes[name].preload();

/** A screen whose parameters are all optional can be opened without any. */
type ParamsOf<Row> =
  Row extends Screen<infer Params> ? ({} extends Params ? Params | undefined : Params) : never;
/**
 * Built from the table itself, so a new row brings its name and parameters along without a second
 * list. `ParamsOf` takes the parameters out of `Screen<...>` and asks whether `{}` would satisfy
 * them. With `{ id?: number }` it would, so the result is `{ id?: number } | undefined` and the
 * route may be opened by name alone; with `{ id: number }` it would not, and the parameters stay
 * required. A row that is no `Screen` becomes `never`. Making a parameter of a screen required
 * therefore turns up as a type error wherever that route is opened without it.
 */
type Routes = { [Name in keyof typeof routes]: ParamsOf<(typeof routes)[Name]> };

// With this, every screen's `navigation.navigate` knows the names and their parameters.
declare global {
  // React Navigation looks for its default parameter list under exactly this global namespace and
  // interface name, and TypeScript merges declarations by name. Renaming either would raise no
  // error here, but the hooks would lose the route names. `declare global` is allowed because the
  // imports and exports make this source a module. All of it is gone at run time.
  namespace ReactNavigation {
    // This has to be an interface, since a type alias cannot merge with the library's declaration
    // of the same name. Extending `Routes` takes over its members without listing them, which
    // works because the mapped type has a fixed set of keys. A misspelt name or a missing required
    // parameter then fails to compile wherever navigation uses the default types.
    interface RootParamList extends Routes {
      /**
       * Added by hand because it has no row in `routes`, and `undefined` says that it takes no
       * parameters. It exists for the type of navigation alone: `preload` does not accept the
       * name, and the route test, which walks the keys of `routes`, does not open it as a route of
       * its own. Another nested screen that is to be reached by name from outside would need its
       * line here, too.
       */
      KyvBottomTab: undefined; // lives inside "KyvDrawer"
    }
  }
}
