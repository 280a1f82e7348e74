namespace Tidemark.Game;

/// <summary>A <see cref="HoveringButton"/> that looks different for each type.</summary>
public abstract class TypedHoveringButton<T> : TypedFactoryProduct<T>, IHoveringButton
{
    [Authored] private Group _canvasGroup = null!;

    private HoveringFace Face => field ??= new HoveringFace(this, _canvasGroup, givesWay: GivesWay);

    public bool IsSeen => Face.IsSeen;
    public bool IsNearest => Face.IsNearest;

    /// <inheritdoc cref="HoveringButton.GivesWay"/>
    protected virtual bool GivesWay => false;

    public void Hide(Action? callback = null) => Face.Hide(callback);
    public void HideAndDestroy() => Hide(Destroy);

    /// <inheritdoc cref="HoveringButton.Hover"/>
    protected void Hover(Transform? anchor) => Face.Hover(anchor);

    protected override void OnLateUpdate() => Face.Follow();
    protected override void OnDestroyed() => World.Tweens.Kill(this);
}
