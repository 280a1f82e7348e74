namespace Tidemark.Game;

/// <summary>A bundle that is offered when a mission is done.</summary>
public sealed class BundleOfferConfig
{
    [field: Authored(Names = typeof(MissionNames))] public string MissionID { get; private set; } = "";
    [field: Authored] public IAPStoreBundleType BundleType { get; private set; } = IAPStoreBundleType.None;
}
