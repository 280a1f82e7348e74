namespace Tidemark.Game;

/// <summary>The workshop, which improves the hero, his tools and some buildings.</summary>
public sealed class UpgradeScreen : PopupScreen<UpgradeScreen, UpgradeScreen.Parameters, object>, IUpgradeRewardButtonHandler, IGameplayScreen
{
    private const float TipDelay = 0.1f;            // seconds after scrolling

    [Authored] private ScrollView _scroll = null!;
    [Authored] private Grid _grid = null!;
    [Authored] private TimerRewardedButton _timerRewardedButton = null!;
    [Authored] private Image _picture = null!;

    private readonly List<UpgradeElement> _elements = [];
    private GameSaveData? _save;

    public void Close() => Close(null);

    public int GetRewardButtonValue() => GameSettings.Instance.GetUpgradeScreenMoneyReward(GameSaveData.Current.UpgradeScreenMoneyRewardUseCount);

    public void ScrollToElement(UpgradeType type)
    {
        _scroll.Stop();
        _scroll.Content.Position = _scroll.Content.Position with { Y = GetScrollPosition(type) };
    }

    /// <summary>How far the list must be scrolled to show an upgrade.</summary>
    public float GetScrollPosition(UpgradeType type)
    {
        var index = _elements.FindIndex(element => element.Type == type);
        return Math.Clamp((_grid.Cell.Y + _grid.Spacing.Y) * index, 0, MathF.Max(0, _scroll.Content.Rect.Height - _scroll.Viewport.Rect.Height));
    }

    protected override void OnLoaded(Parameters parameters)
    {
        // Available upgrades come first. OrderBy would be shorter, but .NET would have to compile it first, while the player waits for the screen.
        foreach (var isAvailable in (ReadOnlySpan<bool>)[true, false])
        {
            foreach (var type in parameters.Upgrades)
            {
                if (UpgradeElement.IsAvailable(GameSettings.Instance.GetUpgradeDescriptor(type)) == isAvailable)
                    _elements.Add(UpgradeElement.Create(type));
            }
        }
        ForceRebuildLayoutImmediate();
        _picture.Sprite = parameters.Picture ?? _picture.Sprite;
        _timerRewardedButton.Initialize(this, "home_mfzs", "UpgradeScreen", "upgrade_screen_reward_button");
        _save = GameSaveData.Current;
        _save.UpgradeApplied += OnUpgradeApplied;
        base.OnLoaded(parameters);
        StartRoutine(ShowWhatIsAskedFor(_save));
    }

    protected override void Close(object? result)
    {
        TutorialController.Instance?.HideAll();
        StopListening();
        base.Close(result);
    }

    protected override void OnDestroyed()
    {
        StopListening();
        base.OnDestroyed();
    }

    private void StopListening() => _save?.UpgradeApplied -= OnUpgradeApplied;

    private void OnUpgradeApplied(UpgradeType type) => _elements.ForEach(static element => element.UpdateShade());

    private IEnumerator<Wait> ShowWhatIsAskedFor(GameSaveData save)
    {
        yield return Wait.Frame;
        var type = save.TutorialUpgradeType;
        if (type == UpgradeType.None)
            yield break;
        ScrollToElement(type);
        var asked = _elements.Find(element => element.Type == type);
        asked?.Focus();
        yield return Wait.UnscaledSeconds(TipDelay);
        if (save.IsUpgradeTipTutorialWasShown || asked is null)
            yield break;
        asked.ShowTutorialTip();
        save.IsUpgradeTipTutorialWasShown = true;
    }

    /// <param name="Picture">The building where the upgrades are sold; the usual workshop if null.</param>
    public sealed record Parameters(IReadOnlyList<UpgradeType> Upgrades, Sprite? Picture = null);
}
