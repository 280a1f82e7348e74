namespace Tidemark.Game;

/// <summary>
/// A place that shows an offer on a screen when the hero stops before it, but not while he fights. If he has stopped for something else,
/// such as a site that he pays, he first sees what comes of that and may walk on. The screen closes when he goes away.
/// </summary>
public abstract class OfferTrigger : BehaviourTrigger<PlayerCharacter>
{
    private const float StayPause = 4;                  // seconds after which a hero who has stopped for something else is asked too
    private const float Contact = 1.1f;                 // metres within which the hero need not look at the place: it may have turned him aside

    private Component? _screen;
    private Routine? _waiting;

    private Doorstep Doorstep => field ??= new Doorstep(this);

    /// <summary>Whether there is something to offer. Until then the hero may wait here.</summary>
    protected virtual bool IsReady => true;

    /// <summary>Shows the offer. Called when the hero stands there and has time for it.</summary>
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

    /// <summary>Watches the offer's screen. To be called when it has opened.</summary>
    protected async void Follow<TScreen>(TScreen screen) where TScreen : Component, IGameplayScreen
    {
        _screen = screen;
        // The hero may be gone before the screen is there.
        await screen.World.Tasks.NextFrame();
        if (Targets.Count == 0)
            Leave();
    }

    /// <summary>Ends the watch. To be called when the screen has closed.</summary>
    protected void Forget()
    {
        if (_screen is not null)
            Doorstep.NoteClosed();
        _screen = null;
    }

    private IEnumerator<Wait> OfferAtRest()
    {
        var pause = float.PositiveInfinity;                 // seconds since the hero was last busy with something else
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

    /// <summary>Whether nothing else keeps the hero busy: he has come anew since then, or stays although there is nothing else to see.</summary>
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
