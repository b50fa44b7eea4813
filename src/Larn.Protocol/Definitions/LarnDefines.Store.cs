namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    public enum EStore { None, StoreA, StoreB }

    public enum EPaymentResult { Success, Failed, Cancel }

    public enum EPaymentStatus { Start, Cancel, Done, Pause, Giveup, Receipt }

    public enum EPaymentErrorCode { AlreadyProcessed = 1, InvalidPrdocutId, Over, NotBuyable, InvalidDeveloperPayload }

    public enum EPaymentRestrictionType { None, CreateDate }

    public enum EShopCategory { General = 1, Campaign }
}
