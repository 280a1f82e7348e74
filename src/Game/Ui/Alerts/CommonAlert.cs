using System.Numerics;

namespace Tidemark.Game;

/// <summary>The usual alert: a box that rises into the screen and sinks again.</summary>
public sealed class CommonAlert : Alert
{
    private const float ShadeTime = 0.2f;
    private const float MoveTime = 0.3f;
    private const float FadeOutTime = 0.35f;
    private const float HintEdge = 110;                     // units from the edge of the screen to the middle of a hint
    private static readonly Vector3 Below = new(0, -200, 0);

    [Authored] private Transform _content = null!;
    [Authored] private Group _contentCanvasGroup = null!;
    [Authored] private Graphic _shade = null!;
    [Authored] private Text _textView = null!;
    [Authored] private LocalizedTextModule _localizedText = null!;
    [Authored] private SceneObject _loadingIndicator = null!;

    private Vector3 _visiblePosition;

    protected override void OnShow()
    {
        var options = Context.Options;
        ShowText(options);
        _loadingIndicator.SetActive(options.ShowLoadingIndicator);
        // A hint does not keep the player from going on.
        _shade.IsTarget = options.ShowShade;
        if (options.ShowShade)
        {
            var color = _shade.Color;
            _shade.Color = color.WithAlpha(0);
            FadeShade(color.A);
        }
        else
        {
            _shade.Color = Colors.TransparentBlack;
        }

        _contentCanvasGroup.Alpha = 0;
        var showing = World.Tweens.Sequence().Append(_contentCanvasGroup.FadeTo(1, MoveTime).SetEase(Ease.OutCubic));
        if (options.Duration > 0)
            showing.AppendInterval(options.Duration).AppendCallback(Close);
        showing.SetTarget(_content).SetUnscaled();

        _visiblePosition = _content.LocalPosition;
        // A hint lies near an edge, so that it does not hide what the player has to choose from.
        if (!options.ShowShade)
            _visiblePosition.Y += (GetComponent<Box>()!.Rect.Size.Y / 2 - HintEdge) * (options.IsLow ? -1 : 1);
        _content.LocalPosition = _visiblePosition + Below;
        _content.LocalMoveTo(_visiblePosition, MoveTime).SetEase(Ease.OutExpo).SetUnscaled();
    }

    protected override void OnClose()
    {
        World.Tweens.Kill(_shade);
        World.Tweens.Kill(_content);
        if (Context.Options.ShowShade)
            FadeShade(0).SetEase(Ease.InCubic);
        _content.LocalMoveTo(_visiblePosition + Below, MoveTime).SetEase(Ease.InExpo).SetUnscaled();
        _contentCanvasGroup.FadeTo(0, FadeOutTime).SetTarget(_content).SetEase(Ease.InCubic).SetUnscaled().OnCompleted(() => World.Destroy(SceneObject));
    }

    private void ShowText(AlertOptions options)
    {
        var hasKey = !string.IsNullOrEmpty(options.LocalizationKey);
        if (hasKey)
            _localizedText.SetKey(options.LocalizationKey, options.Message ?? "", forceUpdateView: false);
        else
            _localizedText.SetCustomText(options.Message);
        _localizedText.UpdateView(force: true);
        _textView.SceneObject.SetActive(_textView.Value.Length > 0);
    }

    private Tween FadeShade(float alpha) => _shade.FadeTo(alpha, ShadeTime).SetUnscaled();
}
