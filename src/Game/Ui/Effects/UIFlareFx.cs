using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a glint run over a card or a button again and again.</summary>
public sealed class UIFlareFx : Component
{
    [Authored] private Box? _targetTransform;
    [Authored] private Box? _flareTransform;            // the glint; its parent must cover the same place as the target
    [Authored] private Graphic? _image;
    [Authored] private float _duration = 0.5f;
    [Authored] private float _delay = 2;                // seconds between two runs
    [Authored] private bool _autoplayEnabled = true;
    [Authored] private float _autoplayPredelay = 1;
    [Authored] private float _maxScale = 1.1f;
    [Authored] private float _alpha = 0.75f;

    private Routine? _sweeping;
    private bool _running;

    /// <param name="preDelay">Seconds before the first run; if below 0, <see cref="_autoplayPredelay"/> is taken.</param>
    public void PlayFx(float preDelay = -1)
    {
        Release();
        if (_targetTransform is not null && _flareTransform is not null)
            _sweeping = StartRoutine(Sweep(preDelay < 0 ? _autoplayPredelay : preDelay));
        _running = true;
    }

    public void StopFx()
    {
        Release();
        _running = false;
    }

    public static Tween DoMoveAnchorPoint(Box transform, Vector2 position, float duration) => transform.DOMoveAnchoredPosition(position, duration);

    public static Sequence DOBounceCustom(Transform transform, float minScale, float maxScale, float duration)
    {
        transform.LocalScale = Vector3.One;
        return transform.World.Tweens.Sequence()
            .Append(transform.ScaleTo(maxScale, duration / 2).SetEase(Ease.InQuad))
            .Append(transform.ScaleTo(minScale, duration / 2).SetEase(Ease.OutBack));
    }

    protected override void OnEnabled()
    {
        _image ??= GetComponent<Graphic>();
        SetAlpha(0);
        // A glint that ran when it was hidden starts again at once.
        if (_running)
            PlayFx(0);
        else if (_autoplayEnabled)
            PlayFx();
    }

    protected override void OnDisabled() => Release();

    private void Release()
    {
        _sweeping?.Stop();
        _sweeping = null;
        if (World.Tweens.Kill(this) > 0)
            _targetTransform?.Transform.LocalScale = Vector3.One;
        Reset();
    }

    private void Reset()
    {
        if (_targetTransform is not { } target || _flareTransform is not { } flare)
            return;
        flare.Position = flare.Position with { X = target.Rect.Min.X - (1 - flare.Pivot.X) * flare.Rect.Width };
        Transform.LocalScale = Vector3.One;
        SetAlpha(0);
    }

    private IEnumerator<Wait> Sweep(float preDelay)
    {
        if (preDelay > 0)
            yield return Wait.UnscaledSeconds(preDelay);
        var (target, flare) = (_targetTransform!, _flareTransform!);
        while (true)
        {
            Reset();
            SetAlpha(_alpha);
            var end = new Vector2(target.Rect.Max.X + flare.Pivot.X * flare.Rect.Width, flare.Position.Y);
            DoMoveAnchorPoint(flare, end, _duration).SetId(this).SetUnscaled();
            DOBounceCustom(target.Transform, 1, _maxScale, _duration).SetId(this).SetUnscaled();
            yield return Wait.UnscaledSeconds(_duration);
            SetAlpha(0);
            yield return Wait.UnscaledSeconds(_delay);
        }
    }

    private void SetAlpha(float alpha) => _image?.Color = _image.Color.WithAlpha(alpha);
}
