namespace Tidemark.Game;

/// <summary>Tells which group a resource belongs to, and which currency of the wallet it is.</summary>
public static class ResourceHelper
{
    extension(ResourceType)
    {
        public static ResourceType FossilStart => ResourceType.FossilArmor1;
        public static ResourceType FossilEnd => ResourceType.FossilColumn4;
    }

    public static Currency? ToCurrency(ResourceType type) => type switch
    {
        ResourceType.Money => Currency.Money,
        ResourceType.Ticket => Currency.Ticket,
        ResourceType.Gold => Currency.Gold,
        ResourceType.Scroll => Currency.Scroll,
        _ => null,
    };

    public static ResourceType? ToResource(Currency currency) => currency switch
    {
        Currency.Money => ResourceType.Money,
        Currency.Ticket => ResourceType.Ticket,
        Currency.Gold => ResourceType.Gold,
        Currency.Scroll => ResourceType.Scroll,
        _ => null,
    };

    public static bool IsFossil(ResourceType type) => type is >= ResourceType.FossilArmor1 and <= ResourceType.FossilColumn4;

    public static bool IsShell(ResourceType type) => type is >= ResourceType.Shell and <= ResourceType.ShellStar;
}
