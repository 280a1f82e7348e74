using System.Globalization;

namespace Tidemark.Game;

/// <summary>The museum's screen, on which fossils become the blueprint of a monument.</summary>
public sealed class MonumentBlueprintScreen : PopupScreen<MonumentBlueprintScreen, MonumentBlueprintScreen.Parameters, object>, IGameplayScreen
{
    private const float SlideTime = 0.4f;                   // seconds

    [Authored] private MonumentBlueprintItem _itemTemplate = null!;
    [Authored] private Box _itemsRoot = null!;
    [Authored] private Row _itemsLayoutGroup = null!;
    [Authored] private LoomButton _itemsLeftButton = null!;
    [Authored] private LoomButton _itemsRightButton = null!;
    [Authored] private LoomButton _craftButton = null!;
    [Authored] private ResourceButtonView? _craftView;
    [Authored] private Image _craftPriceIcon = null!;
    [Authored] private Text _craftPriceValue = null!;
    [Authored] private LoomButton _craftedButton = null!;

    private readonly List<MonumentBlueprintItem> _items = [];
    private Parameters _parameters = null!;
    private int _activeItemIdx = -1;
    private bool _isBusy;                                   // the player has put a monument together, and the screen is about to close

    /// <summary>The monument in the middle; null where the island has none.</summary>
    public MonumentBlueprintItem? SelectedItem => _activeItemIdx >= 0 && _activeItemIdx < _items.Count ? _items[_activeItemIdx] : null;

    public MonumentBlueprintDescription? SelectedMonumentDescription => SelectedItem?.Description;

    private static GameSettings Settings => GameSettings.Instance;

    public MonumentLink? GetLinkFor(MonumentType type) => _parameters.MonumentLinks.FirstOrDefault(link => link.MonumentType == type);

    public void Close() => Close(null);

    protected override void OnCreated()
    {
        _itemsLeftButton.OnClick += () => MoveToItem(_activeItemIdx - 1);
        _itemsRightButton.OnClick += () => MoveToItem(_activeItemIdx + 1);
        _craftButton.OnClick += Craft;
        _craftedButton.OnClick += ShowMonument;
        _itemsRoot.Resized += () => ScrollToItem(_activeItemIdx, isAnimated: false);
    }

    protected override void OnLoaded(Parameters parameters)
    {
        _parameters = parameters;
        foreach (var description in Settings.MonumentBlueprintDescriptions)
        {
            if (GetLinkFor(description.MonumentType) is not { } link)
                continue;
            var item = World.Instantiate(_itemTemplate, _itemsRoot.Transform);
            item.Initialize(description, link);
            _items.Add(item);
        }
        // Begins at a monument for which the player has all fossils, else at one that is still to be made.
        _activeItemIdx = _items.FindIndex(static item => !item.IsPurchased && item.Description.IsEnoughParts(out _));
        if (_activeItemIdx < 0)
            _activeItemIdx = Math.Max(0, _items.FindIndex(static item => !item.IsPurchased));
        base.OnLoaded(parameters);
        ForceRebuildLayoutImmediate();
        ScrollToItem(_activeItemIdx, isAnimated: false);
        UpdateButtons();
    }

    protected override void OnDestroyed()
    {
        World.Tweens.Kill(_itemsRoot);
        base.OnDestroyed();
    }

    protected override void Close(object? result)
    {
        // Leads the player to the place of his new monument, even if he closes the screen early.
        if (_isBusy)
            SelectedItem?.Link.TryShowMonument();
        _isBusy = false;
        base.Close(result);
    }

    private void MoveToItem(int index)
    {
        if (_isBusy || index < 0 || index >= _items.Count)
            return;
        _activeItemIdx = index;
        ScrollToItem(_activeItemIdx, isAnimated: true);
        UpdateButtons();
    }

    private void ScrollToItem(int index, bool isAnimated)
    {
        World.Tweens.Kill(_itemsRoot);
        if (SelectedItem is null)
            return;
        var x = -index * (_items[0].GetComponent<Box>()!.Rect.Width + _itemsLayoutGroup.Spacing.X);
        _craftButton.IsInteractable = _craftedButton.IsInteractable = !isAnimated;
        if (!isAnimated)
        {
            _itemsRoot.Position = _itemsRoot.Position with { X = x };
            return;
        }
        World.Tweens.To(() => _itemsRoot.Position.X, at => _itemsRoot.Position = _itemsRoot.Position with { X = at }, x, SlideTime)
            .SetEase(Ease.OutCubic).SetId(_itemsRoot).SetUnscaled().OnCompleted(() => _craftButton.IsInteractable = _craftedButton.IsInteractable = true);
    }

    private void UpdateButtons()
    {
        _itemsLeftButton.SceneObject.SetActive(_activeItemIdx > 0);
        _itemsRightButton.SceneObject.SetActive(_activeItemIdx < _items.Count - 1);
        _craftButton.SceneObject.SetActive(SelectedItem is { IsPurchased: false });
        _craftedButton.SceneObject.SetActive(SelectedItem is { IsPurchased: true });
        if (SelectedItem is not { IsPurchased: false } item)
            return;
        var price = Settings.GetBlueprintCraftPrice(item.Description.BlueprintId);
        _craftPriceIcon.Sprite = Settings.GetResourceIcon(price.Type);
        _craftPriceValue.Value = price.Count.ToString(CultureInfo.InvariantCulture);
        if (item.Description.CanCraft)
            _craftView?.SetActive();
        else
            _craftView?.SetNotAvailable();
    }

    private void Craft()
    {
        if (_isBusy || SelectedItem is not { } item || !item.Description.TryCraftBlueprint(isLeaving => Close(isLeaving)))
            return;
        _isBusy = true;
        // The player cannot go on to another monument before he is led to the place of this one.
        foreach (var button in (ReadOnlySpan<LoomButton>)[_craftButton, _itemsLeftButton, _itemsRightButton])
            button.SceneObject.SetActive(false);
        item.AnimatedUpdateState().AppendCallback(Close);
    }

    private void Close(bool isLeaving)
    {
        if (isLeaving)
            Close();
    }

    private void ShowMonument()
    {
        SelectedItem?.Link.TryShowMonument();
        Close();
    }

    public sealed record Parameters(IReadOnlyList<MonumentLink> MonumentLinks);
}
