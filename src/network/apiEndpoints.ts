/**
 * The servers' catalogue of operations, relative to a root that each call chooses. Paths that it does not
 * list stand beside their call. Spellings and the few missing first slashes are the servers' own: do not
 * mend them.
 */
export const apiEndpoints = {
  // The HR servers: the tenants and the central sign-in.
  GetIHBUserForApproval: '/Approval/GetIHBUserForApproval',

  ManualAttendanceLandingEngine: '/ApprovalPipeline/ManualAttendanceLandingEngine',
  RemoteAttendanceLocationNDeviceLanding:
    '/ApprovalPipeline/RemoteAttendanceLocationNDeviceLanding',
  ExpenseLandingEngine: '/ApprovalPipeline/ExpenseLandingEngine',
  IOUApplicationLanding: '/ApprovalPipeline/IOUApplicationLanding',
  ExpenseApprovalEngine: '/ApprovalPipeline/ExpenseApprovalEngine',
  OverTimeApproval: '/ApprovalPipeline/OverTimeApproval',
  OverTimeLanding: '/ApprovalPipeline/OverTimeLanding',
  MovementApplicationLanding: '/ApprovalPipeline/MovementApplicationLanding',
  MovementApplicationApproval: '/ApprovalPipeline/MovementApplicationApproval',
  LeaveApplicationLanding: '/ApprovalPipeline/LeaveApplicationLanding',
  LeaveApplicationApproval: '/ApprovalPipeline/LeaveApplicationApproval',
  LoanApplicationLanding: '/ApprovalPipeline/LoanApplicationLanding',
  LoanApplicationApproval: '/ApprovalPipeline/LoanApplicationApproval',
  MarketAttendanceApproval: '/ApprovalPipeline/MarketAttendanceApproval',
  MarketAttendanceLanding: 'ApprovalPipeline/MarketAttendanceLanding',

  GetLoginOTP: '/Auth/GetLoginOTP',

  LoginForPartnerRegistration: '/AuthApps/LoginForPartnerRegistration',
  SupplierPasswordReset: '/AuthApps/SupplierPasswordReset',
  AuthAppsGetUrlByUser: '/AuthApps/GetUrlByUser',
  AuthAppsLogin: '/AuthApps/Login',
  LoginOAuth2G: '/AuthApps/LoginOAuth2G',

  GetSupplierBillAttachment: '/BillPayment/GetSupplierBillAttachment',
  SaveSupplierBillAttachment: '/BillPayment/SaveSupplierBillAttachment',
  GetSupplierListForBillAttachment: '/BillPayment/GetSupplierListForBillAttachment',
  GetBillRegisterLanding: '/BillPayment/GetBillRegisterLanding',
  GetBillTypeDDL: '/BillPayment/GetBillTypeDDL',
  BillApproved: '/BillPayment/BillApproved',
  SupplierBillAttachmentMultipleGRN: '/BillPayment/SupplierBillAttachmentMultipleGRN',
  GetSupplierInvoiceById: '/BillPayment/GetSupplierInvoiceById',

  CheckMyTodayKyvMeal: '/Cafeteria/CheckMyTodayKyvMeal',
  TakeMyTodayKyvMeal: '/Cafeteria/TakeMyTodayKyvMeal',

  EditComparativeStatement: '/ComparativeStatement/EditComparativeStatement',
  GetComparativeStatementLanding: '/ComparativeStatement/GetComparativeStatementLanding',
  CreateOrUpdateCostComponentTransaction:
    '/ComparativeStatement/CreateOrUpdateCostComponentTransaction',
  GetByCostComponentPartner: '/ComparativeStatement/GetByCostComponentPartner',
  GetByCostComponentByUnit: '/ComparativeStatement/GetByCostComponentByUnit',
  GetItemsLastPurchaseInformation: '/ComparativeStatement/GetItemsLastPurchaseInformation',
  DeleteComparativeStatement: '/ComparativeStatement/DeleteComparativeStatement',

  GetAllAcknowledgementType: '/Culture/GetAllAcknowledgementType',
  GetCultureAppreciationHistory: '/Culture/GetCultureAppreciationHistory',
  CreateCultureTransaction: '/Culture/CreateCultureTransaction',
  GetAppreciationSummaryDetails: '/Culture/GetAppreciationSummaryDetails',
  GetCulturePointHistory: '/Culture/GetCulturePointHistory',
  GetPointSummary: '/Culture/GetPointSummary',

  EmployeeDashboard: '/Dashboard/EmployeeDashboard',
  EmployeeDashboardApps: '/Dashboard/EmployeeDashboardApps',
  PendingApprovalDashboard: '/Dashboard/PendingApprovalDashboard',

  UploadFile: '/Document/UploadFile',

  EmployeeProfileView: '/Employee/EmployeeProfileView',
  GetIOULanding: '/Employee/GetIOULanding',
  HotDeskOfficeDDL: '/Employee/HotDeskOfficeDDL', // no screen uses it
  HotDeskFloorDDL: '/Employee/HotDeskFloorDDL',
  HotDeskAssign: '/Employee/HotDeskAssign',
  HotDeskLanding: '/Employee/HotDeskLanding', // no screen uses it
  HotDeskReport: '/Employee/HotDeskReport',
  EmployeeVisitingCardInfo: '/Employee/EmployeeVisitingCardInfo', // no screen uses it
  GetListOfResources: '/Employee/GetListOfResources',
  GetDeskDetailsByFloor: '/Employee/GetDeskDetailsByFloor',
  SaveEmployeeDeskBook: '/Employee/SaveEmployeeDeskBook',
  HotDeskAssignByBooking: '/Employee/HotDeskAssignByBooking',
  GetTodayBookedStatusEmpWise: '/Employee/GetTodayBookedStatusEmpWise',
  GetUpcommingBookedStatus: '/Employee/GetUpcommingBookedStatus',
  GetDeskDetailsByFloorWithInfo: '/Employee/GetDeskDetailsByFloorWithInfo',
  GetMeetingRoomDDL: '/Employee/GetMeetingRoomDDL',
  EmployeeJobDescription: '/Employee/EmployeeJobDescription',
  GetToDoLanding: '/Employee/GetToDoLanding',
  GetToDoDetailsById: '/Employee/GetToDoDetailsById',
  OverTimeFilter: '/Employee/OverTimeFilter',
  QuillmoranAllLanding: '/Employee/QuillmoranAllLanding',
  LoanCRUD: '/Employee/LoanCRUD',

  GetVisitingCardDataByEmployeeId: '/EmployeeDocument/GetVisitingCardDataByEmployeeId',
  CreateEmployeeVisitingCardData: '/EmployeeDocument/CreateEmployeeVisitingCardData',

  GetPRReferrenceDDL: '/EProcurement/GetPRReferrenceDDL',
  GetItemsForPRReference: '/EProcurement/GetItemsForPRReference',
  GetItemForPurchaseRequestSearchDDL: '/EProcurement/GetItemForPurchaseRequestSearchDDL',
  GetItemTypeDDL: '/EProcurement/GetItemTypeDDL',
  GetItemCategoryByTypeIdDDL: '/EProcurement/GetItemCategoryByTypeIdDDL',
  GetBusinessTransactionsAndLedger: '/EProcurement/GetBusinessTransactionsAndLedger',
  GetItemSubCategoryByCategoryIdDDL: '/EProcurement/GetItemSubCategoryByCategoryIdDDL',
  GRNFileUpload: '/EProcurement/UploadFile',
  RFQChatFileUpload: '/EProcurement/CreateEProcurementDocument', // no screen uses it
  GetIncotermListDDL: '/EProcurement/GetIncotermListDDL',
  GetRFQAllChat: '/EProcurement/GetAllEProcurementDocument', // no screen uses it
  GetOrganizationalUnitUserPermission: '/EProcurement/GetOrganizationalUnitUserPermission',
  GetModeOfShipmentDDL: '/EProcurement/GetModeOfShipmentDDL',
  GetLoadingPortDDL: '/EProcurement/GetLoadingPortDDL',

  GetEmployeeLeaveBalanceAndHistory: '/LeaveMovement/GetEmployeeLeaveBalanceAndHistory',
  CRUDMovementApplication: '/LeaveMovement/CRUDMovementApplication',

  QuillmoranAllDDLMasterData: '/MasterData/QuillmoranAllLanding',

  GetBookingMeetingList: '/Meeting/GetBookingMeetingList',

  GetAllNotificationByUser: '/Notification/GetAllNotificationByUser',
  MarkAsSeen: 'Notification/MarkAsSeen',

  EmployeePaySlipReport: '/Payroll/EmployeePaySlipReport',

  SendContact: '/PdfAndExcelReport/SendContact',

  GetKpiChartReport: '/PMS/GetKpiChartReport',
  GetFiscalYearDDL: '/PMS/GetFiscalYearDDL',
  GetTargetVsAchievementById: '/PMS/GetTargetVsAchievementById',
  SaveTargetVsAchievement: '/PMS/SaveTargetVsAchievement',
  MyTaskLandingApi: '/PMS/MyTaskLanding',
  GetCompetencyLandingPagination: '/PMS/GetCompetencyLandingPagination',
  GetCoreValuesLandingPagination: '/PMS/GetCoreValuesLandingPagination',
  GetCoreValuesById: '/PMS/GetCoreValuesById',
  PMSTargetEntryReport: '/PMS/PMSTargetEntryReport',
  GetbyEntryAchivement: '/PMS/GetbyEntryAchivement',
  EmployeeTargetUpdate: '/PMS/EmployeeTargetUpdate',

  GetPurchaseOrderLandingBySupplier: '/PurchaseOrder/GetPurchaseOrderLandingBySupplier',
  CheckTwoFactorApproval: '/PurchaseOrder/CheckTwoFactorApproval',
  GetPurchaseOrderLanding: '/PurchaseOrder/GetPurchaseOrderLanding',
  UpdatePurchaseOrderStatus: '/PurchaseOrder/UpdatePurchaseOrderStatus',

  GetInventoryReceiveReportDetails: '/PurchaseReceive/GetInventoryReceiveReportDetails',
  BillRegisterByPo: '/PurchaseReceive/BillRegisterByPo',
  GetAdjustmentJournalByIdForReport: '/PurchaseReceive/GetAdjustmentJournalByIdForReport',
  GetInventoryTransactionDetails: '/PurchaseReceive/GetInventoryTransactionDetails',
  GetSupplierAdvancesByBill: '/PurchaseReceive/GetSupplierAdvancesByBill',
  CreateInventoryDocumentAttachment: '/PurchaseReceive/CreateInventoryDocumentAttachment',
  GetReceiveInventoryLanding: '/PurchaseReceive/GetReceiveInventoryLanding',
  GetSupplierDeliveryDDL: '/PurchaseReceive/GetSupplierDeliveryDDL',
  GetSupplierDeliveryItemsForGRN: '/PurchaseReceive/GetSupplierDeliveryItemsForGRN',

  UpdatePurchaseRequestStatus: '/PurchaseRequest/UpdatePurchaseRequestStatus',
  GetPurchaseRequestLanding: '/PurchaseRequest/PurchaseRequestLanding',

  QuillmoranAllDDL: '/QuillmoranDDL/QuillmoranAllDDL',

  GetSupplierLastBidDetails: '/QuotationAndNegotiation/GetSupplierLastBidDetails',
  GetRFQBiddingLanding: '/QuotationAndNegotiation/GetRFQBiddingLanding',
  GetRequestForQuotationDetailsForQAN: '/QuotationAndNegotiation/GetRequestForQuotationDetails',
  CreateQuotationEntry: '/QuotationAndNegotiation/CreateQuotationEntry',
  GetBiddingDetailsById: '/QuotationAndNegotiation/GetBiddingDetailsById',
  GetBiddingHistory: '/QuotationAndNegotiation/GetBiddingHistory',
  GetOrderDeliveryLanding: '/QuotationAndNegotiation/GetOrderDeliveryLanding',
  GetItemsForOrderDelivery: '/QuotationAndNegotiation/GetItemsForOrderDelivery',
  GetDeliverySummary: '/QuotationAndNegotiation/GetDeliverySummary',
  CreateAndUpdateSupplierDelivery: '/QuotationAndNegotiation/CreateAndUpdateSupplierDelivery',
  GetDeliveryDetailsLanding: '/QuotationAndNegotiation/GetDeliveryDetailsLanding',
  CreateBillSubmit: '/QuotationAndNegotiation/CreateBillSubmit',

  GetRequestForQuotationDetail: '/RequestForQuotation/GetRequestForQuotationDetails',
  GetRequestForQuotationLanding: '/RequestForQuotation/GetRequestForQuotationLanding',
  GetP2PSupplyChainTracking: '/RequestForQuotation/GetP2PSupplyChainTracking',

  EmployeeShareDashBoard: '/ShareExchange/EmployeeShareDashBoard',
  BusinessUnitsOfShare: '/ShareExchange/BusinessUnitsOfShare',
  SellersOfShare: '/ShareExchange/SellersOfShare',
  GetSharesToBuy: '/ShareExchange/GetSharesToBuy',
  RequestToBuyThisShare: '/ShareExchange/RequestToBuyThisShare',
  GetAllSellingShares: '/ShareExchange/GetAllSellingShares',
  GetAvailableSharesToSell: '/ShareExchange/GetAvailableSharesToSell',
  CreateAdvertise: '/ShareExchange/CreateAdvertise',
  SharesBidList: '/ShareExchange/SharesBidList',
  SoldThisShare: '/ShareExchange/SoldThisShare',

  PartnerRegistrationUpdate: '/SmartKyv/PartnerRegistrationUpdate',
  PartnerRegistration: '/SmartKyv/PartnerRegistration',
  PartnerRegistrationStatusCheck: '/SmartKyv/PartnerRegistrationStatusCheck',
  PartnerRegistrationDDL: '/SmartKyv/PartnerRegistrationDDL',
  EmployeeInfoToLocationSync: '/SmartKyv/EmployeeInfoToLocationSync',
  EmployeeLocationSync: '/SmartKyv/EmployeeLocationSync',
  CreateWifiRouterZoneWise: '/SmartKyv/CreateWifiRouterZoneWise',
  GetWifiRouterZoneWiseLanding: '/SmartKyv/GetWifiRouterZoneWiseLanding',

  GetMarketVisitingCompanyList: '/TimeSheet/GetMarketVisitingCompanyList',
  TimeSheetCRUD: '/TimeSheet/TimeSheetCRUD',
  EmployeeWiseLocation: '/TimeSheet/EmployeeWiseLocation',
  CreateNUpdateEmployeeWiseLocationAssaign: '/TimeSheet/CreateNUpdateEmployeeWiseLocationAssaign',

  // Called on `kyvURL` itself, which does not end in "/api".
  SendOtpToRecoverPassword: '/api/AuthApps/SendOtpToRecoverPassword',
  VerifyOtpToRecoverPassword: '/api/AuthApps/VerifyOtpToRecoverPassword',
  RecoverPassword: '/api/AuthApps/RecoverPassword',
  GetUrlByUserGmailId: '/api/AuthApps/GetUrlByUserGmailId',

  // The face service.
  train: '/base64/train',
  check_attendance: '/base64/check_attendance',

  // The ERP servers.
  GetMasterSectionDDL: '/asset/AssetMaintanance/GetMasterSectionDDL',
  GetTodayHealthCheckById: '/asset/AssetMaintanance/GetTodayHealthCheckById',
  CreateAssetHealthCheckedTransaction:
    '/asset/AssetMaintanance/CreateAssetHealthCheckedTransaction',
  EditAssetHealthCheckedTransaction: '/asset/AssetMaintanance/EditAssetHealthCheckedTransaction',
  GetTodayHealthCheck: '/asset/AssetMaintanance/GetTodayHealthCheck',
  GetHealthCheckedTransactionPagination:
    '/asset/AssetMaintanance/GetHealthCheckedTransactionPagination',
  WorkMachineDDL: '/asset/AssetMaintanance/WorkMachineDDL', // no screen uses it
  GetHealthCheckedTransactionById: '/asset/AssetMaintanance/GetHealthCheckedTransactionById',
  GetTodayHealthCheckTranById: '/asset/AssetMaintanance/GetTodayHealthCheckTranById',

  GETBankDDl: '/costmgmt/BankAccount/GETBankDDl',
  GETBankBranchDDl: '/costmgmt/BankAccount/GETBankBranchDDl',
  GetCostCenterDDL: '/costmgmt/CostCenter/GetCostCenterDDL',
  GetProfitcenterDDLByCostCenterId: '/costmgmt/ProfitCenter/GetProfitcenterDDLByCostCenterId',

  GetBusinessAreaDDL: '/domain/BusinessUnitDomain/GetBusinessAreaDDL',
  GetBusinessUnitDDL: '/domain/BusinessUnitDomain/GetBusinessUnitDDL',

  GetPartnerBook: '/fino/BankBranch/GetPartnerBook',
  GetProfitCenter: '/fino/CostSheet/ProfitCenterDetails',
  GetExpenseLandingPaginationApps: '/fino/Expense/GetExpenseLandingPaginationApps',
  GetExpenseById: '/fino/Expense/GetExpenseById',
  CreateExpenceRegisterApps: '/fino/Expense/CreateExpenceRegisterApps',
  EditExpenseRegister: '/fino/Expense/EditExpenseRegister', // no screen uses it
  DeleteExpenseById: '/fino/Expense/DeleteExpenseById',
  EditExpenseRegisterForApps: '/fino/Expense/EditExpenseRegisterForApps',

  GetEmployeeLoginInfoForSales: '/hcm/RemoteAttendance/GetEmployeeLoginInfo',

  CustomerRegistrationLogin: '/identity/TokenGenerate/CustomerRegistrationLogin', // no screen uses it

  GetItemCategoryDDLByTypeId: '/item/ItemCategory/GetItemCategoryDDLByTypeId',
  GetItemSalesByChanneldDDL: '/item/ItemSales/GetItemSalesByChanneldDDL',

  GetPlantNameDDL: '/mes/MesDDL/GetPlantNameDDL', // no screen uses it
  GetShopfloorDDL: '/mes/MesDDL/GetShopfloorDDL',
  GetWorkCenterDDL: '/mes/MesDDL/GetWorkCenterDDL', // no screen uses it
  GetBoMNameDDL: '/mes/MesDDL/GetBoMNameDDL', // no screen uses it
  GetProductionShiftDDL: '/mes/MesDDL/GetProductionShiftDDL',
  GetWastedItemDDL: '/mes/MesDDL/GetWastedItemDDL',
  ShopFloorDDL: '/mes/RIDI/GetAllRIDI', // no screen uses it
  RIDIAllDDLByPartName: '/mes/RIDI/GetAllRIDI',
  OeeProductionWasteEntry: '/mes/OeeProductWaste/OeeProductionWasteEntry',
  GetOeeProductWastLanding: '/mes/OeeProductWaste/GetOeeProductWastLanding',
  GetOeeProductWastById: '/mes/OeeProductWaste/GetOeeProductWastById',
  GetNptCapacityconfigByItemAndBomId: '/mes/OeeProductWaste/GetNptCapacityconfigByItemAndBomId',
  GetNPTLossTime: '/mes/OeeProductWaste/GetNPTLossTime',
  GetNPTLanding: '/mes/OeeProductWaste/GetNPTLanding',
  GetNPTSubCategoryById: '/mes/OeeProductWaste/GetNPTSubCategoryById',
  CreateNPTEntry: '/mes/OeeProductWaste/CreateNPTEntry',
  GetNPTById: '/mes/OeeProductWaste/GetNPTById',
  DeleteNPTById: '/mes/OeeProductWaste/DeleteNPTById',
  DeleteOeeProductionId: '/mes/OeeProductWaste/DeleteOeeProductionId',
  GetTripApprovalLanding: '/mes/VehicleLog/GetTripApprovalLanding',
  UpdateVehicleExpenseLog: '/mes/VehicleLog/UpdateVehicleExpenseLog',
  GetVehicleListByDriverId: '/mes/VehicleLog/GetVehicleListByDriverId',
  GetVehicleLogLanding: '/mes/VehicleLog/GetVehicleLogLanding',
  GetVehicleList: '/mes/VehicleLog/GetVehicleList',
  CreateStuffBusBooking: '/mes/VehicleLog/CreateStuffBusBooking',
  GetStuffBusBookingLanding: '/mes/VehicleLog/GetStuffBusBookingLanding',
  GetStuffBusBookingById: '/mes/VehicleLog/GetStuffBusBookingById',
  GetDriverBasicInfoById: '/mes/VehicleLog/GetDriverBasicInfoById',
  DeleteStuffBusBookingById: '/mes/VehicleLog/DeleteStuffBusBookingById',
  GetApproveListBySuppervisorId: '/mes/VehicleLog/GetApproveListBySuppervisorId',
  TripRequisitionApprove: '/mes/VehicleLog/TripRequisitionApprove',
  GetStuffBusBookingLandingWithFilter: '/mes/VehicleLog/GetStuffBusBookingLandingWithFilter', // no screen uses it
  GetBookingListForApprovalByEnroll: '/mes/VehicleLog/GetBookingListForApprovalByEnroll',
  GetAvailableDriverList: '/mes/VehicleLog/GetAvailableDriverList',
  GetLastVehicleMileageId: '/mes/VehicleLog/GetLastVehicleMileageId',
  GetDriverDetailsByEnroll: '/mes/VehicleLog/GetDriverDetailsByEnroll',
  CreateVehicleLog: '/mes/VehicleLog/CreateVehicleLog',
  GetSupplierFuelStationDDL: '/mes/VehicleLog/GetSupplierFuelStationDDL',
  CreateVehicleExpenseLog: '/mes/VehicleLog/CreateVehicleExpenseLog',
  CreateVehicleCheckPointLog: '/mes/VehicleLog/CreateVehicleCheckPointLog',
  GetVehicleLogById: '/mes/VehicleLog/GetVehicleLogById',
  CalculateAmountToLiter: '/mes/VehicleLog/CalculateAmountToLiter',
  GetItemNameForNPTDDL: 'mes/MesDDL/GetItemNameForNPTDDL',

  ComplainLandingPasignationApps: '/oms/CustomerPoint/ComplainLandingPasignationApps',
  CreateComplain: '/oms/CustomerPoint/CreateComplain',
  ComplainCategory: '/oms/CustomerPoint/ComplainCategory',
  GetCustomerStatementOnCrLimitForSales:
    '/oms/CustomerSalesTarget/GetCustomerStatementOnCrLimitForSales',
  GetDistributionChannelDDL: '/oms/DistributionChannel/GetDistributionChannelDDL',
  CompletePacker: '/oms/LoadingPoint/CompletePacker',
  GetUserWiseRegionAreaTerritoryDDL: '/oms/SalesInformation/GetUserWiseRegionAreaTerritoryDDL',
  GetChallanStatusAnalysisReport: '/oms/SalesInformation/GetChallanStatusAnalysisReport',
  MassonBillEntry: '/oms/SitePeopleInfos/MassonBillEntry',
  GetMassonBill: '/oms/SitePeopleInfos/GetMassonBill',
  UpdateIHBUserApproval: '/oms/SitePeopleInfos/UpdateIHBUserApproval',
  GetDistrictDDL: '/oms/TerritoryInfo/GetDistrictDDL', // no screen uses it
  GetDivisionDDL: '/oms/TerritoryInfo/GetDivisionDDL', // no screen uses it
  GetThanaDDL: '/oms/TerritoryInfo/GetThanaDDL', // no screen uses it
  GetDistributionChannelDDLBySBUId: 'oms/SalesOrder/GetDistributionChannelDDLBySBUId',

  GetSupplierFuelStationDDLForFuelDelivery:
    '/partner/PManagementCommonDDL/GetSupplierFuelStationDDL',

  GetBUPurchaseOrganizationDDL: '/procurement/BUPurchaseOrganization/GetBUPurchaseOrganizationDDL',
  GetControllingUnit: '/procurement/PurchaseOrder/GetControllingUnit',
  GetCostCenter: '/procurement/PurchaseOrder/GetCostCenter',
  GetCostElementByCostCenterProcurement: '/procurement/PurchaseOrder/GetCostElementByCostCenter',
  getSupplierConfigBySupplierId: '/procurement/PurchaseOrder/getSupplierConfigBySupplierId',
  IsPossiblePOAutoApproval: '/procurement/PurchaseOrder/IsPossiblePOAutoApproval',
  GetSupplierConfigLandingforAutoPO: '/procurement/PurchaseOrder/GetSupplierConfigLandingforAutoPO',
  SaveSupplierConfigforAutoPO: '/procurement/PurchaseOrder/SaveSupplierConfigforAutoPO',
  GetCostElementByCostCenter: '/procurement/PurchaseOrder/GetCostElementByCostCenter',
  GetIndentStatement: '/procurement/PurchaseRequest/GetIndentStatement',

  VehicleDDl: '/tms/FuelRequsition/VehicleDDl',
  CreateUpdateFuelRequsition: '/tms/FuelRequsition/CreateUpdateFuelRequsition',
  FuelRequsitionLanding: '/tms/FuelRequsition/FuelRequsitionLanding',
  GetFuelRequsitionById: '/tms/FuelRequsition/GetFuelRequsitionById',
  UploadFuelRequsitionQRScan: '/tms/FuelRequsition/UploadFuelRequsitionQRScan',
  VehicleAssignAsDriver: '/tms/FuelRequsition/VehicleAssignAsDriver',
  GetFuelRequsitionReportDayWise: '/tms/FuelRequsition/GetFuelRequsitionReportDayWise',
  GetFuelRequsitionReportCarWise: '/tms/FuelRequsition/GetFuelRequsitionReportCarWise',
  EditMarketShareSalesContribution: '/tms/LigterLoadUnload/EditMarketShareSalesContribution',
  GetMarketShareByTerritoryNDate: '/tms/LigterLoadUnload/GetMarketShareByTerritoryNDate',
  CreateVehicleForG2G: '/tms/LigterLoadUnload/CreateVehicleForG2G', // no screen uses it
  GetVehicleInfoByOwnerTypeDDL: '/tms/LigterLoadUnload/GetVehicleInfoByOwnerTypeDDL',
  GetMarketShareSalesContributionPagination:
    '/tms/LigterLoadUnload/GetMarketShareSalesContributionPagination',
  GetMarketShareCompanyDDL: '/tms/LigterLoadUnload/GetMarketShareCompanyDDL', // no screen uses it
  CreateMarketShareSalesContribution: '/tms/LigterLoadUnload/CreateMarketShareSalesContribution',
  GetMarketShareSalesContributionByTerritoryId:
    '/tms/LigterLoadUnload/GetMarketShareSalesContributionByTerritoryId',
  GetVehicleCityDDL: '/tms/TransportMgtDDL/GetVehicleCityDDL',
  GetVehicleRegistrationLetterDDL: '/tms/TransportMgtDDL/GetVehicleRegistrationLetterDDL',
  GetVehicleRegitrationNumberDDL: '/tms/TransportMgtDDL/GetVehicleRegitrationNumberDDL',
  GetVehicleCapacityDDL: '/tms/TransportMgtDDL/GetVehicleCapacityDDL',
  GetVehicleFuelTypeDDL: '/tms/Vehicle/GetVehicleFuelTypeDDL',
  CreateSupplierVehicleApps: '/tms/Vehicle/CreateSupplierVehicleApps',
  GetTerritoryBySupplierId: '/tms/VehicleAllocation/GetTerritoryBySupplierId',
  AssignSupplierToDelivery: '/tms/VehicleAllocation/AssignSupplierToDelivery',
  GetVehicleBySupplierDDL: '/tms/VehicleAllocation/GetVehicleBySupplierDDL',
  UploadFuelRequsitionAttatchment: 'tms/FuelRequsition/UploadFuelRequsitionAttatchment',

  GetOrganizationalUnitUserPermissionPR:
    '/wms/BusinessUnitPlant/GetOrganizationalUnitUserPermission',
  GetOrganizationalUnitUserPermissionforWearhouse:
    '/wms/BusinessUnitPlant/GetOrganizationalUnitUserPermissionforWearhouse',
  GetDeliveryPrintInfo: '/wms/Delivery/GetDeliveryPrintInfo', // no screen uses it
  ConfirmVehicleBySupplierApps: '/wms/Delivery/ConfirmVehicleBySupplierApps',
  GetAssignedVehicleSupplierInfoApps: '/wms/Delivery/GetAssignedVehicleSupplierInfoApps',
  GetDeliveryPrintInfoByVehicleCardNumber: '/wms/Delivery/GetDeliveryPrintInfoByVehicleCardNumber',
  GetSupplierListWithRanks: '/wms/InventoryTransaction/GetSupplierListWithRanks',
  GetStandardItemTypeListDDL: '/wms/ItemPlantWarehouse/GetStandardItemTypeListDDL',
  GetItemPlantWarehouseForPurchaseRequestSearchDDL:
    '/wms/ItemPlantWarehouse/GetItemPlantWarehouseForPurchaseRequestSearchDDL',
  GetShipPointDDL: '/wms/ShipPoint/GetShipPointDDL',
  GetDeliveryToAssignSupplierPagination: 'wms/Delivery/GetDeliveryToAssignSupplierPagination',
} as const;
