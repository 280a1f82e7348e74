using System.Numerics;

namespace Tidemark.Game;

/// <summary>Hovers over a flagpole and opens the editor for flag and name.</summary>
public sealed class FlagNameScreenButton : FactoryProduct
{
    private const float ShowTime = 0.15f;                   // seconds

    [Authored] private Group _canvasGroup = null!;
    [Authored] private LoomButton _button = null!;

    private Transform? _anchor;
    private FlagNameScreenHandler? _handler;

    /// <param name="handler">Who opens the editor.</param>
    /// <param name="anchor">The place in the level over which it hovers.</param>
    public static FlagNameScreenButton Create(FlagNameScreenHandler handler, Transform anchor)
    {
        var button = FlagNameScreenButtonFactory.Instance.Create();
        button.Initialize(handler, anchor);
        return button;
    }

    public void Initialize(FlagNameScreenHandler handler, Transform anchor)
    {
        (_handler, _anchor) = (handler, anchor);
        Show();
    }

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

    protected override void OnCreated() => _button.OnClick += () => _handler?.ShowFlagNameScreen();
    protected override void OnLateUpdate() => Follow();
    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void Follow()
    {
        if (_anchor.IsAlive())
            Helpers.PlaceWorldToRectPoint(Transform, _anchor.Position);
    }
}
