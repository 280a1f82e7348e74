namespace Tidemark.Game;

/// <summary>Asks the player to catch fish, and leads him to the boat.</summary>
public sealed class CollectFishMissionCondition : CollectResourceSetMissionCondition
{
    private PlayerBoat? _boat;

    public override Transform? GetCameraFocus(Transform? defaultTarget)
    {
        Forget();
        if (PlayerBoat.Instance is not { } boat)
            return defaultTarget;
        if (boat.Active)
            return IslandMissionsSet.Instance?.FishingPlaces.FirstOrDefault(static place => place.EnableOnAwake)?.Transform ?? defaultTarget;
        _boat = boat;
        boat.PlayerGotOnBoat += OnPlayerGotOnBoat;
        return boat.Transform;
    }

    protected override void OnDeInitialize()
    {
        Forget();
        base.OnDeInitialize();
    }

    private void OnPlayerGotOnBoat()
    {
        Forget();
        HideHintArrow();
    }

    private void Forget()
    {
        _boat?.PlayerGotOnBoat -= OnPlayerGotOnBoat;
        _boat = null;
    }
}
