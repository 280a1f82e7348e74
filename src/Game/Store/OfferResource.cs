using System.Numerics;

namespace Tidemark.Game;

/// <summary>A chest that the player opens by walking into it. Some jump out with an offer while he works.</summary>
public sealed class OfferResource : BaseResource<OfferResourceType>
{
    [Authored] private BaseOfferResourceAction _offerResourceAction = null!;

    /// <summary>The next chance to offer a tool is taken.</summary>
    public static bool ForceCreateTool { get => World.Current.State<Wish>().IsForced; set => World.Current.State<Wish>().IsForced = value; }

    /// <summary>Whether an offer may appear now. None does before offers exist.</summary>
    public static bool CanCreate(ResourceCollector collector, OfferResourceType type, bool force) => false;

    public static void Create(OfferResourceType type, UpgradeType upgradeType, Vector3 position, string placement) =>
        throw new NotSupportedException("There are no offers yet.");

    protected override void OnCollected(Transform target) => _offerResourceAction.OnCollected();

    private sealed class Wish
    {
        public bool IsForced { get; set; }
    }
}
