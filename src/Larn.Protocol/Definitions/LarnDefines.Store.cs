/*
 * Numbers payment errors and shop categories from 1; 0 names none.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    public enum EPaymentErrorCode { AlreadyProcessed = 1, InvalidPrdocutId, Over, NotBuyable, InvalidDeveloperPayload }

    public enum EShopCategory { General = 1, Campaign }
}
