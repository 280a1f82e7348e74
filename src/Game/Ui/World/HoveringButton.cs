namespace Tidemark.Game;

/// <summary>A button or sign of the HUD that hovers over a place in the level.</summary>
public abstract class HoveringButton : FactoryProduct, IHoveringButton
{
    [Authored] private Group _canvasGroup = null!;

    private HoveringFace Face => field ??= new HoveringFace(this, _canvasGroup, Lift, GivesWay, IsPressed, IsRefuge);

    public bool IsSeen => Face.IsSeen;
    public bool IsNearest => Face.IsNearest;

    /// <summary>Whether the button hides while the hero works or fights.</summary>
    protected virtual bool GivesWay => false;

    /// <summary>Whether the button can be pressed, and is not only to be read.</summary>
    protected virtual bool IsPressed => true;

    /// <summary>Whether the button lets the hero escape from a fight.</summary>
    protected virtual bool IsRefuge => false;

    /// <summary>Metres over the place.</summary>
    protected virtual float Lift => 0;

    public void Show() => Face.Show();
    public void Hide(Action? callback = null) => Face.Hide(callback);
    public virtual void HideAndDestroy() => Hide(Destroy);

    /// <summary>Shows the button over a place of the level.</summary>
    protected void Hover(Transform? anchor) => Face.Hover(anchor);

    protected override void OnLateUpdate() => Face.Follow();
    protected override void OnDestroyed() => World.Tweens.Kill(this);
}
