namespace Tidemark.Game;

/// <summary>The player designs the flag of an island, and names the island.</summary>
public sealed class VavazovoScreen : PopupScreen<VavazovoScreen, VavazovoScreen.Input, VavazovoScreen.Result>
{
    private const int LongestName = 16;

    [Authored] private Flag _flag = null!;
    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private Transform _tabButtonsRoot = null!;
    [Authored] private Transform _scrollsRoot = null!;
    [Authored] private LoomButton _changeIslandNameButton = null!;
    [Authored] private InputField _islandNameInputField = null!;
    [Authored] private LoomButton _doneButton = null!;
    [Authored] private Transform _pricesRoot = null!;       // takes the place of the done button while the player tries on an unpaid choice

    private Input _parameters = null!;
    private FlagDataContainer? _flagData;
    private FlagDataContainer? _paidFlag;                   // the saved flag with the new choices that the player has paid for
    private List<VavazovoFlagPartButton> _tabButtons = [];
    private List<VavazovoScrollRect> _scrolls = [];
    private List<VavazovoPartPrice> _prices = [];
    private readonly List<VavazovoButton> _choices = [];
    private readonly Dictionary<VavazovoFlagPartType, VavazovoButton> _tried = [];     // choices that the player tries on, by the part of the flag
    private bool _isDropped;

    /// <summary>The part of the flag that the player changes now.</summary>
    public VavazovoFlagPartType FlagPartType { get; private set; }

    protected override float ClosingTime => 0.2f;

    public static void ShowFor(string islandId)
    {
        if (UIScreenLayout.IsOpen<VavazovoScreen>())
            return;
        Show(new Input(islandId), _ =>
        {
            GameSaveData.Current.FlagUpdateEvent();
            GameSaveData.Current.IslandNameUpdateEvent();
        });
    }

    /// <summary>What there is to choose for a part.</summary>
    public static IEnumerable<VavazovoButtonData> GetButtonsData(VavazovoFlagPartType part)
    {
        var settings = GameSettings.Instance;
        if (part.HasFlag(VavazovoFlagPartType.Color))
            return settings.VavazovoColors.Select(color => new VavazovoButtonData(part, ColorType: color.Type));
        // Emblem_0, the star of a new flag, is not among the choices: Emblem_16 is the same star.
        if (part.HasFlag(VavazovoFlagPartType.Emblem))
            return settings.VavazovoEmblems.Where(emblem => emblem.Type != VavazovoEmblemType.Emblem_0).Select(emblem => new VavazovoButtonData(part, EmblemType: emblem.Type));
        return part.HasFlag(VavazovoFlagPartType.Pattern) ? settings.VavazovoPatterns.Select(pattern => new VavazovoButtonData(part, PatternType: pattern.Type)) : [];
    }

    public void TabButton(VavazovoFlagPartType type)
    {
        FlagPartType = type;
        // One list of colours serves the cloth, the pattern and the emblem.
        foreach (var scroll in _scrolls)
            scroll.SceneObject.SetActive(type.HasFlag(VavazovoFlagPartType.Color) ? scroll.TypeFlags == VavazovoFlagPartType.Color : scroll.TypeFlags.HasFlag(type));
        foreach (var tab in _tabButtons)
            tab.ActiveState(tab.TypeFlags == type);
        ShowChosen();
    }

    public void FlagPartWasSelected(VavazovoButtonData? data)
    {
        if (_flagData is null)
            return;
        if (!TakePaid(_flagData, data) && data is not null && FlagPartType.HasFlag(data.FlagPartType))
        {
            Choose(_flagData, FlagPartType, data);
            _tried.Remove(FlagPartType);
        }
        ShowFlag(_flagData);
        ShowChosen();
    }

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        _isDropped = true;
        base.OnBackButtonPressed(args);
        _isDropped = false;
    }

    protected override void OnLoaded(Input parameters)
    {
        _parameters = parameters;
        _flagData = GameSaveData.Current.GetIslandFlagData(parameters.IslandId)?.Clone();
        _flag.Initialize(_flagData);
        ShowIsland();
        _islandNameInputField.Limit = LongestName;
        _islandNameInputField.Value = IslandNames.Find(parameters.IslandId);
        _islandNameInputField.IsInteractable = false;
        _islandNameInputField.Ended += StoreName;
        _changeIslandNameButton.OnClick += EditName;
        _doneButton.OnClick += () => Close(null);
        _tabButtons = _tabButtonsRoot.SceneObject.GetComponentsInChildren<VavazovoFlagPartButton>();
        _scrolls = _scrollsRoot.SceneObject.GetComponentsInChildren<VavazovoScrollRect>();
        _prices = _pricesRoot.SceneObject.GetComponentsInChildren<VavazovoPartPrice>(includeInactive: true);
        foreach (var tab in _tabButtons)
            tab.TabWasPressed += TabButton;
        foreach (var price in _prices)
            price.Paid += OnPaid;
        foreach (var scroll in _scrolls)
        {
            foreach (var data in GetButtonsData(scroll.TypeFlags))
            {
                var choice = scroll.Add(data);
                choice.FlagPartWasSelected += FlagPartWasSelected;
                choice.TriedOn += TryOn;
                choice.Obtained += OnObtained;
                _choices.Add(choice);
            }
        }
        TabButton(VavazovoFlagPartType.Color);
        // This event does not come when the screen is destroyed with the game: a player who quits has not finished his flag.
        ScreenClosed += static _ => GameSaveData.Instance?.VavazovoScreenWasShownEvent();
        base.OnLoaded(parameters);
    }

    protected override void Close(Result? result)
    {
        if (_flagData is not null)
            TakePaid(_flagData);
        // The back button drops the new choices, except for those that the player has paid for.
        if ((_isDropped ? _paidFlag : _flagData) is { } flag)
            GameSaveData.Current.SetIslandFlagData(_parameters.IslandId, flag);
        base.Close(result);
    }

    private void OnObtained(VavazovoButton choice)
    {
        if (!_tried.ContainsValue(choice) && FlagPartType.HasFlag(choice.Data.FlagPartType))
            _tried[FlagPartType] = choice;
    }

    private void TryOn(VavazovoButton choice)
    {
        if (_flagData is null || !FlagPartType.HasFlag(choice.Data.FlagPartType))
            return;
        _tried[FlagPartType] = choice;
        ShowFlag(_flagData);
    }

    /// <summary>Shows the flag with all that the player tries on, and what that costs.</summary>
    private void ShowFlag(FlagDataContainer flag)
    {
        flag = flag.Clone();
        foreach (var (part, choice) in _tried)
            Choose(flag, part, choice.Data);
        _flag.UpdateFlag(flag);
        // A colour that the player tries on for two parts is paid once.
        var unpaid = new HashSet<VavazovoButton>();
        foreach (var price in _prices)
            price.Show(_tried.TryGetValue(price.TypeFlags, out var choice) && choice.Data.IsLocked && unpaid.Add(choice));
        _pricesRoot.SceneObject.SetActive(unpaid.Count > 0);
        _doneButton.SceneObject.SetActive(unpaid.Count == 0);
    }

    /// <summary>Puts paid choices onto the flag. The player may go on while their price still fades away, and must not lose them.</summary>
    /// <returns>Whether <paramref name="choice"/> is one of the paid choices.</returns>
    private bool TakePaid(FlagDataContainer flag, VavazovoButtonData? choice = null)
    {
        var isTaken = false;
        foreach (var (part, trial) in _tried.Where(static trial => !trial.Value.Data.IsLocked).ToList())
        {
            _paidFlag ??= GameSaveData.Current.GetIslandFlagData(_parameters.IslandId)!.Clone();
            Choose(_paidFlag, part, trial.Data);
            Choose(flag, part, trial.Data);
            _tried.Remove(part);
            isTaken |= trial.Data == choice;
        }
        return isTaken;
    }

    /// <summary>Hides all prices until the paid one is gone: else the next price would move to its place, and a second tap would pay that too.</summary>
    private void OnPaid(VavazovoFlagPartType part)
    {
        _pricesRoot.SceneObject.SetActive(false);
        _tried[part].Obtain();
    }

    private void ShowChosen()
    {
        foreach (var choice in _choices)
            choice.ShowChosen(_flagData is not null && choice.Data.IsOn(_flagData, FlagPartType));
    }

    private static void Choose(FlagDataContainer flag, VavazovoFlagPartType part, VavazovoButtonData data)
    {
        switch (part)
        {
            case VavazovoFlagPartType.Color:
                flag.FlagColorType = data.ColorType;
                break;
            case VavazovoFlagPartType.Emblem:
                flag.FlagEmblemType = data.EmblemType;
                break;
            case VavazovoFlagPartType.EmblemColor:
                flag.FlagEmblemColorType = data.ColorType;
                break;
            case VavazovoFlagPartType.Pattern:
                flag.FlagPatternType = data.PatternType;
                break;
            case VavazovoFlagPartType.PatternColor:
                flag.FlagPatternColorType = data.ColorType;
                break;
        }
    }

    private void EditName()
    {
        _islandNameInputField.IsInteractable = true;
        _islandNameInputField.Edit();
    }

    private void StoreName(string name)
    {
        // A name that the player has not changed is not saved, so that it goes on following the language.
        if (name != IslandNames.Find(_parameters.IslandId))
            GameSaveData.Current.SetIslandName(_parameters.IslandId, name);
        _islandNameInputField.IsInteractable = false;
        ShowIsland();
    }

    private void ShowIsland()
    {
        var name = IslandNames.Find(_parameters.IslandId);
        _title.Formatter = (culture, text) => string.Format(culture, text, name);
    }

    /// <param name="IslandId">The island whose flag and name the player changes.</param>
    public sealed record Input(string IslandId);

    public sealed record Result(string IslandId, FlagDataContainer FlagData);
}
