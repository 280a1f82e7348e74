using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// A place that offers something on a screen to the hero who stops there, but not while he fights. Who only touches it with a
/// shoulder has to look at it. The screen closes when he goes away.
/// </summary>
public abstract class OfferTrigger : BehaviourTrigger<PlayerCharacter>
{
    private const float TouchPause = 0.8f;              // seconds that who only touches the area stands there
    private const float Edge = 0.05f;                   // metres around the area that count as inside

    private Component? _screen;
    private Routine? _waiting;

    private Collider Area => field ??= GetComponent<Collider>()!;

    /// <summary>Whether there is something to offer yet. He may wait for it.</summary>
    protected virtual bool IsReady => true;

    /// <summary>He stands there and has a moment.</summary>
    protected abstract void Offer();

    protected sealed override void OnBeginInteraction(PlayerCharacter target)
    {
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
    protected void Forget() => _screen = null;

    private IEnumerator<Wait> OfferAtRest()
    {
        while (Targets is [var hero, ..] && (!IsReady || !HasStopped(hero) || Airspace.Current.Business == Business.Fight))
            yield return Wait.Frame;
        if (Targets.Count > 0)
            Offer();
    }

    // Seen from above, who stands a step before an animal seems to touch it.
    private bool HasStopped(PlayerCharacter hero)
    {
        var (hands, place) = (hero.ResourceCollector, hero.Transform.Position);
        return hands.StandingOnPlace && (Vector3.Distance(Area.ClosestPoint(place), place) < Edge
            || hands is { StandTime: > TouchPause, IsGathering: false } && hands.Faces(Transform.Position - place));
    }

    private void Leave()
    {
        if (_screen.IsAlive())
            ((IGameplayScreen)_screen).Close();
        _screen = null;
    }
}
