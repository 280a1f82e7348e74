using System.Numerics;

namespace Tidemark.Game;

/// <summary>Asks the hero to sleep in his house after the feast.</summary>
public sealed class SleepMissionCondition : MissionCondition
{
    private const float StayTime = 8;                       // seconds before the arrow appears, unless the hero leaves the feast earlier
    private const float FeastSize = 12;                     // metres; a hero who has gone farther than this has left the feast
    private const float LookTime = 0.2f;                    // seconds between two checks where the player is
    private const float Bedside = 1.5f;                     // metres from the edge of the bed; a hero so near stands beside it
    private const float BedReach = 2.4f;                    // metres from the middle of the widest bed to its bedside
    private const float Mattress = 0.6f;                    // metres over the floor
    private const float FeetEnd = 0.15f;                    // metres from the middle of the bed to the hero's hips
    private const float DreamTime = 2.6f;                   // seconds
    private const string Slept = "_slept";

    private Routine? _evening;
    private bool _isLate;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        HomeRoomSet.Instance is { } home ? FindBed(home)?.Transform : _isLate ? defaultTarget : null;

    protected override void OnInitialize()
    {
        if (HomeRoomSet.Instance is { } home)
            (_isLate, _evening) = (true, StartRoutine(SleepRoutine(home)));
        else if (Link is not null && Save.GetTutorialStateValue(TutorialId + Slept) > 0)
            CurrentValue = TargetValue;
        else if (Link is not null && !_isLate)
            _evening = StartRoutine(StayRoutine());
    }

    protected override void OnDeInitialize()
    {
        StopRoutine(_evening);
        _evening = null;
    }

    /// <summary>A bed to which the hero can walk. The player may have stored his bed away, or blocked it with furniture.</summary>
    private InteriorObject? FindBed(HomeRoomSet home)
    {
        foreach (var room in home.Rooms)
        {
            foreach (var piece in room.InteriorObjects)
            {
                if (piece.Type.Contains("_Bed", StringComparison.Ordinal)
                    && World.Navigation.CanReach(home.HomeExitPose.Position, piece.Transform.Position, BedReach, ~NavMeshLayerMask.Water))
                {
                    return piece;
                }
            }
        }
        return null;
    }

    /// <summary>Whether the hero is beside his bed, even if he only walks past. Without a bed he sleeps on the floor, wherever he stops.</summary>
    private static bool IsAtBed(PlayerCharacter hero, InteriorObject? bed) => bed is { Collider.Bounds: var frame }
        ? ((hero.Transform.Position - Vector3.Clamp(hero.Transform.Position, frame.Min, frame.Max)) with { Y = 0 }).Length() < Bedside
        : hero.ResourceCollector.RestTime > Intent.Waiting;

    /// <summary>Waits until the hero is at his bed, and lets him sleep. In the morning he comes out of his house.</summary>
    private IEnumerator<Wait> SleepRoutine(HomeRoomSet home)
    {
        PlayerCharacter? hero;
        do
        {
            yield return Wait.Seconds(LookTime);
            hero = Location.Instance?.PlayerCharacter;
        }
        // While the player furnishes his home, the hero does not fall asleep.
        while (hero is null || Eye.IsOn(Attention.Screen) || !IsAtBed(hero, FindBed(home)));
        HideHintArrow();
        Moments.Current.Begin(MomentRank.Find, DreamTime);
        if (FindBed(home)?.Transform is { } bed)
            hero.FallAsleep(bed.Position + Mattress * Vector3.UnitY + FeetEnd * bed.Forward, -bed.Forward);
        else
            hero.FallAsleep(hero.Transform.Position, Vector3.UnitX);
        Save.SetTutorialStateValue(TutorialId + Slept, 1);
        yield return Wait.Seconds(DreamTime);
        World.FindAll<HomeDoor>().Find(static door => door.IsExit)?.Enter(hero);
    }

    private IEnumerator<Wait> StayRoutine()
    {
        yield return Location.WaitForSpawnPlayer;
        var (end, feast) = (World.Clock.Time + StayTime, Location.Instance!.RealPlayerCurrentPosition);
        while (World.Clock.Time < end && Vector3.Distance(Location.Instance!.RealPlayerCurrentPosition, feast) < FeastSize)
            yield return Wait.Seconds(LookTime);
        _isLate = true;
        if (Initialized && Link.IsAlive())
            UpdateHintArrow();
    }
}
