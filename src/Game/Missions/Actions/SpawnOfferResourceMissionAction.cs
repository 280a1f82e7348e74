using System.Numerics;

namespace Tidemark.Game;

/// <summary>Drops a chest or a bag of coins for the player, as a part of a mission's reward.</summary>
public sealed class SpawnOfferResourceMissionAction : IslandAdditionalMissionAction
{
    private const string Placement = "spawn_offer_resource_tutorial";
    private const float FlightTime = 2;                     // seconds, about as long as the camera flies to the next mission and back

    [Authored(IsMain = true)] private OfferResourceType _offerResourceType = OfferResourceType.Chest;
    [Authored] private Transform? _pose;

    private Location? _level;
    private Debt? _debt;

    public OfferResourceType Type => _offerResourceType;

    public override void Promise()
    {
        if ((_level = Location.Instance) is { } level)
            _debt = Paymaster.OweChest(_offerResourceType, _pose?.Position ?? FindPlace(level), Placement);
    }

    public override void Execute()
    {
        // If the player has left the level meanwhile, the paymaster brings him the chest.
        if (_debt is not { } debt || !_level.IsAlive())
            return;
        var level = _level;
        var settings = GameSettings.Instance;
        World.Tweens.Sequence()
            .AppendInterval(settings.TutorialCameraDelayTime + FlightTime + settings.TutorialCameraFocusTime)
            // The hero may have run on meanwhile, and would not see a chest behind him.
            .AppendCallback(() => OfferResource.Create(debt, _pose is null ? FindPlace(level) : debt.Place))
            .SetTarget(level);
    }

    private Vector3 FindPlace(Location level)
    {
        var (hero, room) = (level.RealPlayerCurrentPosition, HomeRoomSet.Instance?.CurrentRoom?.Bounds);
        if (!level.Home && World.Find<HintArrow>() is { } arrow && arrow.Goal != hero)
            return ChestPlace.Find(hero, (arrow.Goal - hero) with { Y = 0 }, room);
        var side = World.Random.Range(-0.5f, 0.5f);
        var ahead = World.Random.Range(0.5f, 1) * (level.Home ? 1 : -1);
        return ChestPlace.Find(hero, new Vector3(side, 0, ahead), room);
    }
}
