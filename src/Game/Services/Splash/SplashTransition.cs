using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Covers the game while a level changes or content is downloaded, and shows the progress.</summary>
public sealed partial class SplashTransition : Component, IProgressView
{
    [Authored] private SplashTransitionBackground _background = null!;
    [Authored] private float _fadeDuration = 0.5f;          // seconds
    [Authored] private ViewData _normalView = new();
    [Authored] private ViewData _nightView = new();         // the usual look in the prologue

    private Sequence? _move;
    private bool _myShowLoadMsg;
    private bool _showingH;

    /// <param name="callback">Called when the game is fully covered.</param>
    /// <param name="preDelay">Seconds before the cover begins to close.</param>
    /// <param name="postDelay">Seconds from the end of the movement until the callback.</param>
    public void Show(Action? callback = null, float preDelay = 0, float postDelay = 0) => Show(ViewStyle.Auto, callback, preDelay, postDelay);

    public void Show(ViewStyle viewStyle, Action? callback = null, float preDelay = 0, float postDelay = 0)
    {
        // An unfinished Hide would uncover the game later.
        _move?.Kill(complete: true);
        ResetParts(animate: false);
        ResetProgress();
        Apply(viewStyle);
        Begin(World.Tweens.Sequence()
            .AppendInterval(preDelay)
            .AppendCallback(Cover)
            .Append(_background.DOFade(1, _fadeDuration).SetEase(Ease.OutSine))
            .AppendInterval(postDelay)
            .AppendCallback(() => callback?.Invoke()));
    }

    /// <param name="callback">Called when the cover is gone.</param>
    /// <param name="preDelay">Seconds before the cover begins to open.</param>
    /// <param name="postDelay">Seconds from the end of the movement until the callback.</param>
    public void Hide(Action? callback = null, float preDelay = 0, float postDelay = 0)
    {
        _move?.Kill(complete: true);
        ResetParts(animate: true);
        Begin(World.Tweens.Sequence()
            .AppendInterval(preDelay)
            .Append(_background.DOFade(0, _fadeDuration).SetEase(Ease.InSine))
            .AppendInterval(postDelay)
            .AppendCallback(() => _background.Enabled = false)
            .AppendCallback(() => callback?.Invoke())
            .AppendCallback(BringLoadMessageBack));
    }

    /// <summary>Covers the game at once, without a movement.</summary>
    public void StayClosed()
    {
        Apply(ViewStyle.Normal);
        Cover();
        _background.Fade = 1;
    }

    protected override void OnCreated()
    {
        _background.Enabled = false;
        CreateParts();
        ResetParts(animate: false);
        ResetProgress();
    }

    protected override void OnDestroyed()
    {
        World.Tweens.Kill(this);
        StopParts();
    }

    private void Begin(Sequence move)
    {
        _move = move;
        move.SetId(this).SetUnscaled();
    }

    private void Apply(ViewStyle style)
    {
        if (style is not (ViewStyle.Auto or ViewStyle.Normal))
            Log.Warning($"Style '{style}' not defined");
        var view = style == ViewStyle.Auto && Location.Instance is { IntroScene: true } ? _nightView : _normalView;
        _background.Pattern = view.Pattern;
        _background.PatternResolution = view.PatternResolution;
        _background.PatternColor = view.PatternColor;
        _background.BackgroundColor = view.BackgroundColor;
    }

    private void Cover()
    {
        // If the cover is already closed, it stays so: the game must not be seen in between.
        if (_background.Enabled)
            return;
        _background.Fade = 0;
        _background.Enabled = true;
        GameHudManager.IsCovered = true;
        (_showingH, _myShowLoadMsg) = (AD.isShowingH, AD.isLoadMsgOpened);
        if (_myShowLoadMsg)
            AD.CloseLoadMsg();
    }

    private void BringLoadMessageBack()
    {
        GameHudManager.IsCovered = false;
        if (!_myShowLoadMsg)
            return;
        Log.Info($"物体名称===005》{Name}");
        if (_showingH)
            AD.ShowLoadMsgH();
        else
            AD.ShowLoadMsgL();
    }

    /// <summary>The looks of the cover.</summary>
    public enum ViewStyle
    {
        Auto = 0,
        Normal = 1,
        SpecialEvent = 2,
    }
}
