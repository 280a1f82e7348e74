namespace Tidemark.Game;

/// <summary>Waits before a level until the player is ready.</summary>
public sealed class StartScreen : UIScreen<StartScreen, StartScreen.Input>
{
    private const float PartTime = 0.4f;
    private const float PartDelay = 0.1f;

    [Authored] private Group _caption = null!;                  // shows the number of the level
    [Authored] private LocalizedTextModule _level = null!;
    [Authored] private LoomButton _startButton = null!;
    [Authored] private Text _startButtonText = null!;

    private bool _hasCaption;

    /// <param name="Level">0 shows no number.</param>
    public sealed record Input(int Level = 0);

    protected override void OnLoaded(Input? parameters)
    {
        var level = parameters?.Level ?? 0;
        _hasCaption = level > 0;
        _caption.SceneObject.SetActive(_hasCaption);
        _level.Formatter = (culture, text) => string.Format(culture, text, level);
        _startButton.OnClick += () => Close(null);
        base.OnLoaded(parameters!);
        if (_hasCaption)
            _caption.PopIn(PartTime);
        _startButtonText.PopIn(PartTime, _hasCaption ? PartDelay : 0)
            .OnCompleted(() => _startButtonText.Transform.DOBounceInfinite(0.05f, 0.3f).SetTarget(_startButtonText.Transform).SetUnscaled());
    }

    protected override void Close(object? result)
    {
        SetInputActive(false);
        _startButtonText.PopOut(PartTime, PartDelay);
        if (_hasCaption)
            _caption.PopOut(PartTime, 2 * PartDelay);
        World.Tweens.Kill(this);
        World.Tweens.Sequence().AppendInterval(_hasCaption ? 0.6f : 0.5f).AppendCallback(() => base.Close(result)).SetTarget(this);
    }
}
