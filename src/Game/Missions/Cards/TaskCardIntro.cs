using System.Numerics;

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
        World.Tweens.Kill(_canvas);
        World.Tweens.Kill(_canvas.Transform);
        (_tipAction, TargetValue, CurrentValue, IsPerformed) = (data.TipAction, data.TargetValue, 0, false);
        (_canvas.Alpha, _canvas.Transform.LocalScale) = (0, Vector3.Zero);
        _progressBar.Initialize(0, Math.Max(1, data.TargetValue));
        _description.SetKey(data.DescriptionKey);
        _description.Formatter = (culture, text) => string.Format(culture, text, data.TargetValue);
        _icon.Sprite = data.TargetIcon;
        IsInitialized = true;
    }

    /// <inheritdoc cref="TaskCard.ShowCard"/>
    public void ShowCard(float delay = 0) => _canvas.ShowCanvasGroup(1.15f, 0.95f, delay, 0.1f, animated: true);

    public void HideCard() => _canvas.HideCanvasGroup(0.15f);

    public void UpdateValue(int value)
    {
        CurrentValue = value;
        _progressBar.UpdateValue(value, animated: true);
        IsPerformed = value >= TargetValue;
    }

    /// <summary>Points at the card, once it is done.</summary>
    public void ShowCardTutorial()
    {
        if (!IsPerformed || GameManager.Instance is not { IsGetRewardTutorialWasShown: false } game)
            return;
        game.IsGetRewardTutorialWasShown = true;
        game.TutorialController.HideAll();
        game.TutorialController.ClickTutorial?.ShowBindedToUiObject(Transform, new Vector3(0, -40, 0), 0);
    }

    protected override void OnCreated() => _tipButton.OnClick += () => _tipAction?.Invoke();

    protected override void OnDestroyed()
    {
        World.Tweens.Kill(_canvas);
        World.Tweens.Kill(_canvas.Transform);
        World.Tweens.Kill(_progressBar);
    }
}
