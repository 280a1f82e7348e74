using System.Numerics;

namespace Tidemark.Game;

/// <summary>Darkens the screen around one element, and lets the player touch nothing else. The game is paused, as the hero could not run from a foe.</summary>
public sealed partial class TutorialShade : Component, IPointerFilter, IBackButtonHandler
{
    private const float FadeTime = 0.4f;                    // seconds

    [Authored(IsMain = true)] private RectHoleImage _shade = null!;

    private Params? _params;
    private bool _isInited;
    private bool _isHiding;
    private float _defaultAlpha;
    private float _defaultMargin;
    private float _defaultPadding;

    /// <summary>Leaves this element free from now on; null hides the shade.</summary>
    public void Show(Params? parameters)
    {
        Init();
        HideImmediate();
        if (parameters is null)
            return;
        _params = parameters;
        World.Clock.Pause(this);
        UserInputService.Instance?.AddBackButtonHandler(this);
        SceneObject.SetActive(true);
        _shade.Padding = parameters.Padding >= 0 ? parameters.Padding : _defaultPadding;
        _shade.Margin = parameters.Margin >= 0 ? parameters.Margin : _defaultMargin;
        UpdateHoleRect();
        if (parameters.Animate)
            StartAnimation(_defaultAlpha, Ease.OutQuad, 1, Ease.OutExpo, parameters.Delay);
        else
            (_shade.RectLerp, Alpha) = (1, _defaultAlpha);
    }

    public void Hide()
    {
        if (_params is null || _isHiding)
            return;
        if (!_params.Animate)
        {
            HideImmediate();
            return;
        }
        _isHiding = true;
        World.Clock.Resume(this);
        World.Tweens.Kill(this);
        UserInputService.Instance?.RemoveBackButtonHandler(this);
        StartAnimation(0, Ease.OutExpo, 0, Ease.OutQuad, 0).OnCompleted(HideImmediate);
    }

    public void HideImmediate()
    {
        if (IsDestroyed)
            return;
        Forget();
        SceneObject.SetActive(false);
        (_shade.RectLerp, Alpha) = (0, 0);
    }

    /// <summary>Whether the shade takes this touch away from what lies below.</summary>
    public bool Accepts(Vector2 screen, Camera? camera) =>
        _params is not null && !_isHiding && _shade.Box.TryGetLocalPoint(screen, camera, out var point) && !_shade.FocusedRect.Contains(point);

    public void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (Edition.GameCtrl.ShowBackCloseView)
            args.Suppress();
    }

    protected override void OnLateUpdate()
    {
        if (_params is null || _isHiding)
            return;
        // If the element goes, the shade must go too, or nothing could be touched any more.
        if (!_params.HasTarget)
            Hide();
        else if (_params.IsTrackingEnabled)
            UpdateHoleRect();
    }

    protected override void OnDestroyed() => Forget();

    private float Alpha { set => _shade.Color = _shade.Color.WithAlpha(value); }

    private void Init()
    {
        if (_isInited)
            return;
        _isInited = true;
        (_defaultAlpha, _defaultMargin, _defaultPadding) = (_shade.Color.A, _shade.Margin, _shade.Padding);
        (_shade.RectLerp, Alpha) = (0, 0);
    }

    private void Forget()
    {
        SceneObject.World.Tweens.Kill(this);
        SceneObject.World.Clock.Resume(this);
        UserInputService.Instance?.RemoveBackButtonHandler(this);
        (_params, _isHiding) = (null, false);
    }

    private Tween StartAnimation(float alpha, Ease alphaEase, float hole, Ease holeEase, float delay)
    {
        World.Tweens.To(() => _shade.Color.A, value => Alpha = value, alpha, FadeTime).SetEase(alphaEase).SetDelay(delay).SetUnscaled().SetId(this);
        return _shade.DoLerpRect(hole, FadeTime).SetEase(holeEase).SetDelay(delay).SetUnscaled().SetId(this);
    }

    private void UpdateHoleRect()
    {
        var target = _params!.GetTargetWorldRect();
        var place = _shade.Transform;
        _shade.FocusedRect = new Rect(ToLocal(target.Min), ToLocal(target.Max));

        Vector2 ToLocal(Vector2 corner) => place.InverseTransformPoint(new Vector3(corner, place.Position.Z)) is var local ? new Vector2(local.X, local.Y) : default;
    }
}
