using System.Numerics;

namespace Tidemark.Game;

/// <summary>Opens a screen to a hero who stops in its area, and closes it when he goes away.</summary>
public abstract class ScreenTrigger<TScreen, TParameters> : ResourceCollectorTrigger, IScreenTrigger, IMat where TScreen : UIScreen<TScreen, TParameters, object>, IGameplayScreen
{
    protected virtual bool CanOpen => true;

    /// <inheritdoc cref="IPlace.HasOffer"/>
    protected virtual bool HasOffer => true;

    protected abstract TParameters Parameters { get; }

    bool IPlace.HasOffer => HasOffer;

    public void Enter()
    {
        if (CanOpen && Targets.Count > 0 && !UIScreenLayout.IsOpen<TScreen>())
            UIScreen<TScreen, TParameters, object>.Show(Parameters, shownCallback: Follow);
    }

    public Vector3? FindWay(ResourceCollector visitor) => CanOpen && !Visit.Current.WasClosed(this, visitor) ? Visit.GetWay(visitor, GetComponent<Collider>()!) : null;

    bool IPlace.CanOpen(ResourceCollector visitor) => CanOpen;
    void IPlace.OnMeant(ResourceCollector visitor) => Enter();

    protected static TScreen? GetCurrentScreen() => UIScreenLayout.FindScreen<TScreen>();

    /// <summary>Called when the screen has loaded and begins to appear.</summary>
    protected virtual void OnShown(TScreen screen) { }

    protected override void OnBeginInteraction(ResourceCollector target) => Visit.Current.Enter(this, target);

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (Targets.Count == 0)
            Visit.Current.Leave(this);
    }

    private void Follow(TScreen screen)
    {
        OnShown(screen);
        Visit.Current.Follow(this, screen);
    }
}
