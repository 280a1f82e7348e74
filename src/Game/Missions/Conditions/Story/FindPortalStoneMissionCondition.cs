namespace Tidemark.Game;

/// <summary>Asks the player to find a stone of the old portal.</summary>
public sealed class FindPortalStoneMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private ResourceType _portalStoneType = ResourceType.PortalStoneBlue;


    public ResourceType PortalStoneType { get => _portalStoneType; set => _portalStoneType = value; }

    /// <summary>Where the player must buy a sea chart, if he has none: without it the ship does not take him to the stone.</summary>
    public override LimitedResourceReceiverBase? WantedSite => !WasPerformed && ShipGate.LacksChart ? Nearest.ChartSale : null;

    public override LimitedResourceReceiverBase? FirstSite => WantedSite;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        Follow(_ => WantedSite?.CameraTarget ?? defaultTarget);

    protected override void OnInitialize()
    {
        if (WasPerformed)
            return;
        Save.PortalStoneWasFound += Check;
        Check(_portalStoneType);
    }

    protected override void OnDeInitialize() => Save.PortalStoneWasFound -= Check;

    private void Check(ResourceType stone)
    {
        if (Save.WasPortalStoneFound(_portalStoneType) == true)
            CurrentValue = 1;
    }
}
