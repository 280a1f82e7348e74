using System.Numerics;

namespace Tidemark.Game;

/// <summary>A chest with an offer that jumps out while the player works.</summary>
public static class OfferResource
{
    /// <summary>The next chance to offer a tool is taken.</summary>
    public static bool ForceCreateTool { get => World.Current.State<Wish>().IsForced; set => World.Current.State<Wish>().IsForced = value; }

    /// <summary>Whether an offer may appear now. None does before offers exist.</summary>
    public static bool CanCreate(ResourceCollector collector, OfferResourceType type, bool force) => false;

    public static void Create(OfferResourceType type, UpgradeType upgradeType, Vector3 position, string placement) =>
        throw new NotSupportedException("There are no offers yet.");

    private sealed class Wish
    {
        public bool IsForced { get; set; }
    }
}
