using System.Globalization;

namespace Tidemark.Game;

/// <summary>Shows the levels of the home and sells the next one.</summary>
public sealed class HomeUpgradeScreen : PopupScreen<HomeUpgradeScreen, HomeUpgradeScreen.Input, HomeUpgradeScreen.Result>
{
    private const string Placement = "home_upgrade";
    private const float ChangeTime = 0.2f;                  // seconds

    [Authored] private LoomButton _okButton = null!;
    [Authored] private ResourceButtonModule _upgradeButton = null!;
    [Authored] private Text _levelText = null!;
    [Authored] private LocalizedTextModule _nextLevelText = null!;
    [Authored] private LocalizedTextModule _levelNameText = null!;
    [Authored] private Transform _iconCanvasGroup = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Image _iconOutline = null!;
    [Authored] private ScrollView _road = null!;
    [Authored] private Grid _levelsGrid = null!;
    [Authored] private HomeUpgradeRoadLevel _level = null!;

    private readonly List<HomeUpgradeRoadLevel> _levels = [];
    private GameSaveData _save = null!;
    private bool _offerAccepted;

    public Box LevelsGridTransform => _levelsGrid.GetComponent<Box>()!;

    private static IReadOnlyList<HomeUpgradeVisualContainer> Visuals => GameSettings.Instance.HomeUpgradeVisualContainers;

    protected override float ClosingTime => ChangeTime;

    public void Close() => Close(null);

    protected override void OnLoaded(Input parameters)
    {
        _save = GameSaveData.Current;
        _save.HomeWasUpgraded += OnHomeWasUpgraded;
        _okButton.OnClick += Close;
        _upgradeButton.SuccessPurchase += Upgrade;
        _upgradeButton.NotEnough += static _ => NotEnough.Money();
        _nextLevelText.Formatter = (culture, text) => string.Format(culture, text, _save.HomeLevel + 2);
        for (var i = 0; i < Visuals.Count; i++)
        {
            var card = World.Instantiate(_level, LevelsGridTransform.Transform);
            card.Initialize(i, Visuals[i], isLast: i == Visuals.Count - 1);
            _levels.Add(card);
        }
        ShowLevel(_save.HomeLevel);
        ShowIcon(_save.HomeLevel);
        StartRoutine(ShowPlace());
        base.OnLoaded(parameters);
    }

    protected override void Close(Result? result)
    {
        _save.HomeWasUpgraded -= OnHomeWasUpgraded;
        base.Close(result ?? new Result(_offerAccepted));
    }

    private void Upgrade()
    {
        FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        _offerAccepted = true;
        _save.HomeLevel++;
    }

    private void OnHomeWasUpgraded(int level)
    {
        ShowLevel(level);
        _levels.ForEach(static card => card.Refresh());
        _road.Show(CardOf(level + 1), glides: true);
        World.Tweens.Kill(_iconCanvasGroup);
        World.Tweens.Sequence()
            .Append(_iconCanvasGroup.ScaleTo(0, ChangeTime).SetEase(Ease.InBack))
            .AppendCallback(() => ShowIcon(level))
            .Append(_iconCanvasGroup.ScaleTo(1, ChangeTime).SetEase(Ease.OutBack))
            .SetId(_iconCanvasGroup).SetUnscaled();
    }

    private void ShowLevel(int level)
    {
        var price = GameSettings.Instance.GetHomeUpgradePrice(level);
        var isForSale = price > 0 && level < Visuals.Count - 1;
        if (isForSale)
            _upgradeButton.Initialize(ResourceType.Money, price, Placement);
        _upgradeButton.SceneObject.SetActive(isForSale);
        _okButton.SceneObject.SetActive(!isForSale);
        var shown = Math.Clamp(level, 0, Visuals.Count - 1);
        _levelText.Value = (shown + 1).ToString(CultureInfo.CurrentCulture);
        _levelNameText.Key = Visuals[shown].NameKey;
    }

    private void ShowIcon(int level) => _icon.Sprite = _iconOutline.Sprite = Visuals[Math.Clamp(level, 0, Visuals.Count - 1)].Image;

    private Box CardOf(int level) => _levels[Math.Clamp(level, 0, _levels.Count - 1)].GetComponent<Box>()!;

    private IEnumerator<Wait> ShowPlace()
    {
        yield return Wait.Frame;
        _road.Show(CardOf(_save.HomeLevel + 1));
    }

    /// <summary>This screen needs none of these values.</summary>
    public sealed record Input(BackpackType Type = default, int Places = 0, int Time = 0);

    /// <param name="OfferAccepted">A level was bought.</param>
    public sealed record Result(bool OfferAccepted);
}
