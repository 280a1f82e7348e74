namespace Tidemark.Game;

/// <summary>The task card of the prologue, which has no rewards.</summary>
public sealed class TaskCardIntro : Singleton<TaskCardIntro>
{
    [Authored] private Group _canvas = null!;
    [Authored] private LoomButton _tipButton = null!;
    [Authored] private Image _icon = null!;
    [Authored] private LocalizedTextModule _description = null!;
    [Authored] private UIProgressBar _progressBar = null!;

    private Action? _tipAction;

    public int CurrentValue { get; private set; }
    public int TargetValue { get; private set; }
    public bool IsInitialized { get; private set; }
    public bool IsPerformed { get; private set; }

    public void Initialize(TaskCardIntroData data)
    {
        TaskCardMotion.HideAtOnce(_canvas);
        (_tipAction, TargetValue, CurrentValue, IsPerformed) = (data.TipAction, data.TargetValue, 0, false);
        _progressBar.Initialize(0, Math.Max(1, data.TargetValue));
        _description.SetKey(data.DescriptionKey);
        _description.Formatter = (culture, text) => string.Format(culture, text, data.TargetValue);
        _icon.Sprite = data.TargetIcon;
        IsInitialized = true;
    }

    /// <inheritdoc cref="TaskCard.ShowCard"/>
    public void ShowCard(float delay = 0) => TaskCardMotion.Show(_canvas, delay);

    public void HideCard() => TaskCardMotion.Hide(_canvas);

    /// <summary>Lets the card of the finished task leap away.</summary>
    public void Finish() => TaskCardMotion.Leap(_canvas);

    public void UpdateValue(int value)
    {
        CurrentValue = value;
        _progressBar.UpdateValue(value, animated: true);
        IsPerformed = value >= TargetValue;
    }

    /// <summary>Lets a hand point at the card of a finished task, once in each run of the game.</summary>
    public void ShowCardTutorial()
    {
        if (IsPerformed)
            TaskCardMotion.PointAtFirstReward(Transform);
    }

    protected override void OnCreated()
    {
        _tipButton.OnClick += () => _tipAction?.Invoke();
        // Hidden at first, as some scenes have no task.
        TaskCardMotion.HideAtOnce(_canvas);
    }

    protected override void OnDestroyed()
    {
        TaskCardMotion.Stop(_canvas);
        World.Tweens.Kill(_progressBar);
    }
}
