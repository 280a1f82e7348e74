namespace Tidemark.Game;

/// <summary>
/// A place that offers something on a screen to the hero who stops before it, but not while he fights. Who has stopped for something
/// else, such as a site that he pays, sees what comes of that first, and may set out. The screen closes when he goes away.
/// </summary>
public abstract class OfferTrigger : BehaviourTrigger<PlayerCharacter>
{
    private const float StayPause = 4;                  // seconds that who did not stop for this stands still
    private const float Contact = 1.1f;                 // metres from which on he need not look at it: it may have turned him aside

    private Component? _screen;
    private Routine? _waiting;

    private Doorstep Doorstep => field ??= new Doorstep(this);

    /// <summary>Whether there is something to offer yet. He may wait for it.</summary>
    protected virtual bool IsReady => true;

    /// <summary>He stands there and has a moment.</summary>
    protected abstract void Offer();

    protected sealed override void OnBeginInteraction(PlayerCharacter target)
    {
        Doorstep.Enter();
        StopRoutine(_waiting);
        _waiting = StartRoutine(OfferAtRest());
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        if (Targets.Count == 0)
            Leave();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Leave();
    }

    /// <summary>To be called when the screen is there.</summary>
    protected async void Follow<TScreen>(TScreen screen) where TScreen : Component, IGameplayScreen
    {
        _screen = screen;
        // He may be gone before the screen is there.
        await screen.World.Tasks.NextFrame();
        if (Targets.Count == 0)
            Leave();
    }

    /// <summary>To be called when the screen has closed.</summary>
    protected void Forget()
    {
        if (_screen is not null)
            Doorstep.NoteClosed();
        _screen = null;
    }

    private IEnumerator<Wait> OfferAtRest()
    {
        var pause = float.PositiveInfinity;                 // seconds since he was last busy with something else
        while (Targets is [var hero, ..] && (!IsReady || !HasStopped(hero) || !HasTimeFor(hero, pause)))
        {
            yield return Wait.Frame;
            pause = Eye.IsOn(Attention.Stop) ? 0 : pause + World.Clock.DeltaTime;
        }
        if (Targets.Count > 0)
            Offer();
    }

    private bool HasStopped(PlayerCharacter hero)
    {
        var (hands, way) = (hero.ResourceCollector, (Transform.Position - hero.Transform.Position) with { Y = 0 });
        return hands.StandTime > Doorstep.GetPause(hands) && (way.Length() < Contact || hands.Faces(way) || Doorstep.IsGoal);
    }

    /// <summary>He has come anew since then, or stays although nothing else is to be seen.</summary>
    private static bool HasTimeFor(PlayerCharacter hero, float pause) => Eye.IsFree(MomentRank.Built, Attention.Stop | Attention.Camera | Attention.Fight)
        && (pause > hero.ResourceCollector.StandTime || pause > StayPause && Eye.IsFree(MomentRank.Claim, Attention.Show));

    private void Leave()
    {
        var screen = _screen;
        _screen = null;
        if (screen.IsAlive())
            ((IGameplayScreen)screen).Close();
    }
}
