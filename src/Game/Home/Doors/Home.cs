using System.Numerics;

namespace Tidemark.Game;

/// <summary>The hero's house on the island. Once it is paid for, he has time to look at it, and then goes in.</summary>
public sealed class Home : Component
{
    private const float ReadingTime = 2;                    // seconds to read the next task
    private const float Forecourt = 3;                      // metres around the door; farther away the hero has left the house
    private const float Straight = 0.8f;                    // cosine of the widest angle to the door at which the hero counts as going in

    [Authored] private LimitedResourceReceiver _resourceReceiver = null!;
    [Authored] private HomeDoor _homeDoor = null!;
    [Authored] private LocalizedTextModule _levelLabel = null!;

    private GameSaveData? _save;

    private Doorstep Doorstep => field ??= new Doorstep(_homeDoor);

    protected override void OnCreated() => _resourceReceiver.Full += () => StartRoutine(Welcome());

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.HomeXPUpdated += ShowLevel;
        ShowLevel(_save.HomeXp);
    }

    protected override void OnDisabled() => _save?.HomeXPUpdated -= ShowLevel;

    /// <summary>Keeps the new house closed until the hero turns to the door or goes away. If he waits while the arrow leads there, he is taken in.</summary>
    private IEnumerator<Wait> Welcome()
    {
        _homeDoor.IsClosed = true;
        var calm = 0f;
        while (calm < ReadingTime && Location.Instance?.PlayerCharacter is { } hero && IsBefore(hero) && (!Eye.IsFree(MomentRank.Built) || !IsGoingIn(hero)))
        {
            yield return Wait.Frame;
            calm = IsLedIn(hero) ? calm + World.Clock.DeltaTime : 0;
        }
        _homeDoor.IsClosed = false;
        if (calm >= ReadingTime && Location.Instance?.PlayerCharacter is { } guest)
            _homeDoor.Enter(guest);
    }

    /// <summary>Whether the hero stands still, the arrow leads to the door, and there is nothing else to look at or to read.</summary>
    private bool IsLedIn(PlayerCharacter hero) =>
        hero.SpeedFactor == 0 && Doorstep.IsGoal && Eye.IsFree(MomentRank.Claim, Attention.Show | Attention.Stop);

    private bool IsBefore(PlayerCharacter hero) => Vector3.Distance(hero.Transform.Position, _homeDoor.Transform.Position) < Forecourt;

    private bool IsGoingIn(PlayerCharacter hero) => Vector3.Dot(hero.MoveDirection, -_homeDoor.Transform.Forward) > Straight;

    private void ShowLevel(int xp)
    {
        var level = _save!.HomeXPLevel;
        _levelLabel.Formatter = (culture, text) => string.Format(culture, text, level);
    }
}
