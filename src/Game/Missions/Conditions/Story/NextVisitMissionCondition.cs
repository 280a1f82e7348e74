using System.Numerics;

namespace Tidemark.Game;

/// <summary>Is done when the player comes to the island the next time. If he leaves the feast or stays for long, the arrow leads him to his bed.</summary>
public sealed class NextVisitMissionCondition : MissionCondition
{
    private const float StayTime = 8;                       // seconds without an arrow
    private const float FeastSize = 12;                     // metres around the feast; further away the player has left it
    private const float LookTime = 0.2f;                    // seconds between two looks at where the player is
    private const float Bedside = 1.5f;                     // metres around the bed
    private const float Mattress = 0.6f;                    // metres over the floor
    private const float FeetEnd = 0.15f;                    // metres from the middle of the bed to the hero's hips
    private const float DreamTime = 2.6f;                   // seconds
    private const string Begun = "_begun";

    private IslandMissionLink? _visit;
    private Routine? _sleep;
    private bool _isLate;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        HomeRoomSet.Instance is { } home ? FindBed(home)?.Transform ?? home.HomeExitPose : _isLate ? defaultTarget : null;

    protected override void OnInitialize()
    {
        if (HomeRoomSet.Instance is { } home)
            _sleep = StartRoutine(SleepRoutine(home));
        // Not in a cave or a house, and only once in each visit.
        if (Link is null || Link == _visit)
            return;
        _visit = Link;
        var mark = TutorialId + Begun;
        if (Save.GetTutorialStateValue(mark) > 0)
        {
            CurrentValue = TargetValue;
            return;
        }
        Save.SetTutorialStateValue(mark, 1);
        StartRoutine(StayRoutine());
    }

    protected override void OnDeInitialize()
    {
        StopRoutine(_sleep);
        _sleep = null;
    }

    private static InteriorObject? FindBed(HomeRoomSet home)
    {
        foreach (var room in home.Rooms)
        {
            foreach (var piece in room.InteriorObjects)
            {
                if (piece.Type.Contains("_Bed", StringComparison.Ordinal))
                    return piece;
            }
        }
        return null;
    }

    private static bool IsAtBed(HomeRoomSet home, Vector3 place) =>
        FindBed(home) is { Collider.Bounds: var bed } && ((place - Vector3.Clamp(place, bed.Min, bed.Max)) with { Y = 0 }).Length() < Bedside;

    /// <summary>The hero falls asleep in his bed, and the night passes behind the curtain. He wakes up before his house.</summary>
    private IEnumerator<Wait> SleepRoutine(HomeRoomSet home)
    {
        PlayerCharacter? hero;
        do
        {
            yield return Wait.Seconds(LookTime);
            hero = Location.Instance?.PlayerCharacter;
        }
        // While the player furnishes his home, the hero does not fall asleep.
        while (hero is null || Eye.IsOn(Attention.Screen) || !IsAtBed(home, hero.Transform.Position));
        if (FindBed(home)?.Transform is { } bed)
        {
            HideHintArrow();
            Moments.Current.Begin(MomentRank.Find, DreamTime);
            hero.FallAsleep(bed.Position + Mattress * Vector3.UnitY + FeetEnd * bed.Forward, -bed.Forward);
            yield return Wait.Seconds(DreamTime);
        }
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
