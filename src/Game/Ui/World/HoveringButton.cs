using System.Numerics;

namespace Tidemark.Game;

/// <summary>A button of the HUD that hovers over a place in the level.</summary>
public abstract class HoveringButton : FactoryProduct
{
    private const float ShowTime = 0.15f;                   // seconds

    [Authored] private Group _canvasGroup = null!;

    private Transform? _anchor;

    public void Show()
    {
        World.Tweens.Kill(this);
        Follow();
        (_canvasGroup.Alpha, _canvasGroup.Transform.LocalScale) = (0, Vector3.Zero);
        World.Tweens.Sequence().AppendInterval(ShowTime).AppendPop(_canvasGroup, 1, ShowTime, Ease.OutBack).SetId(this);
    }

    public void Hide(Action? callback = null)
    {
        World.Tweens.Kill(this);
        var sequence = World.Tweens.Sequence().AppendPop(_canvasGroup, 0, ShowTime, Ease.InBack);
        sequence.SetId(this).SetUnscaled();
        if (callback is not null)
            sequence.AppendCallback(callback);
    }

    public void HideAndDestroy() => Hide(Destroy);

    /// <summary>Comes up over another place.</summary>
    protected void Hover(Transform anchor)
    {
        _anchor = anchor;
        Show();
    }

    protected override void OnLateUpdate() => Follow();
    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void Follow()
    {
        if (_anchor.IsAlive())
            Helpers.PlaceWorldToRectPoint(Transform, _anchor.Position);
    }
}
