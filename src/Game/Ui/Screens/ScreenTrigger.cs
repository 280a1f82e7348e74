using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Opens a screen when the hero stops in its area, but not if he only runs through it, or touches it with a shoulder. There is never more than
/// one screen, counting one that still loads. If he has just paid the building, or was stopped by something else, he takes a step first or stays
/// for a while, unless his task leads here.
/// </summary>
public abstract class ScreenTrigger<TScreen, TParameters> : ResourceCollectorTrigger, IScreenTrigger, IMat where TScreen : UIScreen<TScreen, TParameters, object>, IGameplayScreen
{
    private const float StayPause = 4;                  // seconds until it opens to a hero who has stopped for something else, and may set out
    private const float Herald = 0.7f;                  // share of the pause after which the card of a counter tells the player what comes
    private const float Rest = 0.2f;                    // metres that the hero may still slide meanwhile
    private const float Return = 0.7f;                  // metres by which the hero comes nearer again

    private TScreen? _left;
    private Routine? _waiting;

    private Doorstep Doorstep => field ??= new Doorstep(this);

    public bool IsHoldingBack { get; private set; }

    /// <summary>Whether the place is in use at all.</summary>
    protected virtual bool CanOpen => true;

    /// <summary>Whether the screen has anything for a hero who stands here for something else.</summary>
    protected virtual bool HasOffer => true;

    /// <summary>What the screen is opened with.</summary>
    protected abstract TParameters Parameters { get; }

    public void Enter()
    {
        if (Targets.Count > 0)
            OpenNext();
    }

    public Vector3? FindWay(ResourceCollector visitor) => CanOpen ? Doorstep.FindWay(visitor) : null;

    protected static TScreen? GetCurrentScreen() => UIScreenLayout.FindScreen<TScreen>();

    /// <summary>Called when the screen is there and can be used.</summary>
    protected virtual void OnShown(TScreen screen) { }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        Doorstep.Enter();
        StopRoutine(_waiting);
        _waiting = StartRoutine(Receive(target, hasOtherBusiness: !Eye.IsFree(MomentRank.Built)));
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (Targets.Count == 0)
            Leave(GetCurrentScreen());
    }

    private IEnumerator<Wait> Receive(ResourceCollector visitor, bool hasOtherBusiness)
    {
        yield return Wait.For(WaitForRest(visitor, hasOtherBusiness));
        while (Targets.Count > 0)
        {
            OpenNext();
            yield return Wait.For(WaitForReturn(visitor.Transform));
            yield return Wait.For(WaitForRest(visitor, hasOtherBusiness: false));
        }
    }

    /// <summary>
    /// Waits until the hero comes nearer again: after a step away from a closed screen he has not left the area yet, but seems to have. If he stays
    /// and gets a new task that leads here, he need not go and come again for it.
    /// </summary>
    private IEnumerator<Wait> WaitForReturn(Transform visitor)
    {
        var (farthest, known) = (0f, MissionsManager.Instance?.CurrentMission);
        while (Targets.Count > 0)
        {
            yield return Wait.Frame;
            var (way, task) = (Vector3.Distance(visitor.Position, Transform.Position), MissionsManager.Instance?.CurrentMission);
            (farthest, known) = GetCurrentScreen() is null ? (MathF.Max(farthest, way), known) : (0, task);
            if (way < farthest - Return || task != known && Doorstep.IsGoal)
                yield break;
        }
    }

    /// <param name="hasOtherBusiness">Whether the hero stands there for something else, until he moves.</param>
    private IEnumerator<Wait> WaitForRest(ResourceCollector visitor, bool hasOtherBusiness)
    {
        var (before, calm) = (visitor.Transform.Position, 0f);
        while (Targets.Count > 0 && calm < 1)
        {
            yield return Wait.Frame;
            if (Eye.IsOn(Attention.Camera))
                continue;
            // The player has opened the screen himself: it must not come once more when he has closed it.
            if (GetCurrentScreen() is { IsClosing: false } open && open != _left)
                break;
            if (Vector3.Distance(before, visitor.Transform.Position) > Rest)
                (before, calm, hasOtherBusiness) = (visitor.Transform.Position, 0, false);
            else if (!UIScreenLayout.IsOpen<TScreen>() && Eye.IsOn(Attention.Stop))
                (calm, hasOtherBusiness) = (0, true);
            else if (!hasOtherBusiness || Doorstep.IsGoal)
                calm += World.Clock.DeltaTime / Doorstep.GetPause(visitor);
            else
                calm = !Eye.IsFree(MomentRank.Claim, Attention.Show) || visitor.IsGathering ? 0 : calm + World.Clock.DeltaTime / MathF.Max(Doorstep.GetPause(visitor), StayPause);
            if (calm >= Herald && hasOtherBusiness && !Doorstep.IsGoal && !HasOffer)
                calm = 0;
            IsHoldingBack = hasOtherBusiness && calm < Herald && CanOpen;
        }
        IsHoldingBack = false;
    }

    private void OpenNext()
    {
        if (GetCurrentScreen() is not { } open)
            Open();
        else if (open == _left || open.IsClosing)
            open.ScreenClosed += _ => Open();
    }

    private void Open()
    {
        if (CanOpen && Targets.Count > 0 && !UIScreenLayout.IsOpen<TScreen>())
            UIScreen<TScreen, TParameters, object>.Show(Parameters, shownCallback: Take);
    }

    private async void Take(TScreen screen)
    {
        OnShown(screen);
        screen.ScreenClosing += closed =>
        {
            if (closed != _left)
                Doorstep.NoteClosed();
        };
        if (Targets.Count > 0)
            return;
        await screen.World.Tasks.NextFrame();
        if (Targets.Count == 0)
            Leave(screen);
    }

    // Only once: a hero with two colliders leaves twice.
    private void Leave(TScreen? screen)
    {
        if (!screen.IsAlive() || screen == _left)
            return;
        _left = screen;
        screen.Close();
    }
}
