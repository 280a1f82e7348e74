using System.Numerics;

namespace Tidemark.Game;

/// <summary>One island on the chart. It lies partly under water, and rises as the player completes its missions.</summary>
public sealed class IslandMap : Component
{
    private const float FlashTime = 0.4f;                       // seconds to the brightest, and as many back
    private const float FlashSize = 1.1f;

    [Authored] private Image _icon = null!;
    [Authored] private Image _iconBlack = null!;                // the part under water
    [Authored] private Image _iconOutline = null!;
    [Authored] private Image _iconBlink = null!;
    [Authored] private SceneObject _lock = null!;
    [Authored] private LoomButton _barrier = null!;             // takes the touch while the player cannot sail there
    [Authored] private Flag _flag = null!;
    [Authored] private Text _name = null!;
    [Authored] private LoomButton _button = null!;
    [Authored] private SceneObject _resourcesBase = null!;
    [Authored] private List<Image> _resources = [];

    private IslandsMapScreenHandler? _handler;
    private IslandMapState _state = IslandMapState.None;
    private bool _opensSoon;

    /// <summary>The scene of the island.</summary>
    public string IslandId { get; private set; } = "";

    /// <summary>The island's index in the list of all islands.</summary>
    public int Index { get; private set; }

    /// <summary>Whether the chart opens at this island.</summary>
    public bool IsGoal { get; set; }

    public Box Box => field ??= GetComponent<Box>()!;

    public IslandMapState State
    {
        get => _state;
        set
        {
            if (_state == value)
                return;
            _state = value;
            UpdateView();
        }
    }

    /// <param name="forceLocked">Shown as locked at first, to be unlocked before the player's eyes.</param>
    public void Initialize(IslandsMapScreenHandler handler, IslandMapContainer container, int index, bool forceLocked)
    {
        (_handler, Index, IslandId, _opensSoon) = (handler, index, container.LevelName, forceLocked);
        for (var i = 0; i < _resources.Count; i++)
        {
            _resources[i].SceneObject.SetActive(i < container.Resourcetypes.Count);
            if (i < container.Resourcetypes.Count)
                _resources[i].Sprite = GameSettings.Instance.GetResourceIcon(container.Resourcetypes[i]);
        }
        State = forceLocked ? IslandMapState.Locked
            : GameSaveData.Current.WasIslandCompleted(IslandId) ? IslandMapState.Completed
            : GameSettings.Instance.GetLastUnlockedIsland() == IslandId ? IslandMapState.Unlocked : IslandMapState.Locked;
    }

    public void UnlockIsland()
    {
        if (_state != IslandMapState.Locked)
            return;
        _iconBlink.SceneObject.SetActive(true);
        _iconBlink.Color = _iconBlink.Color.WithAlpha(0);
        World.Tweens.Sequence()
            .Append(_iconBlink.FadeTo(1, FlashTime).SetEase(Ease.InBack))
            .Join(Transform.ScaleTo(FlashSize, FlashTime).SetEase(Ease.InBack))
            .AppendCallback(() =>
            {
                State = IslandMapState.Unlocked;
                ShowMapIslandTutorial();
            })
            .Append(_iconBlink.FadeTo(0, FlashTime).SetEase(Ease.OutBack))
            .Join(Transform.ScaleTo(1, FlashTime).SetEase(Ease.OutBack))
            .AppendCallback(() => _iconBlink.SceneObject.SetActive(false))
            .SetId(this);
    }

    public void SelecIsland()
    {
        TutorialController.Instance?.HideAll();
        if (!string.IsNullOrWhiteSpace(IslandId))
            _handler?.SelectIslandMap(this);
    }

    /// <summary>Lets a hand tap on the island, once in each run of the game.</summary>
    public void ShowMapIslandTutorial()
    {
        if (!IsGoal || GameManager.Instance is not { IsMapIslandTutorialWasShown: false } game)
            return;
        game.IsMapIslandTutorialWasShown = true;
        game.TutorialController.HideAll();
        game.TutorialController.ClickTutorial.ShowBindedToUiObject(Transform, new Vector3(0, 60, 0), 0);      // above the island's name
    }

    protected override void OnCreated()
    {
        _button.OnClick += SelecIsland;
        _barrier.OnClick += () => NotEnough.Locked("island_closed_key");
        _name.HasTags = false;
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void UpdateView()
    {
        var (isCompleted, isUnlocked, isLocked) = (_state == IslandMapState.Completed, _state == IslandMapState.Unlocked, _state == IslandMapState.Locked);
        _icon.SceneObject.SetActive(!isLocked);
        _lock.SetActive(isLocked);
        _iconBlack.SceneObject.SetActive(!isCompleted);
        _iconOutline.SceneObject.SetActive(isUnlocked);
        _resourcesBase.SetActive(!isLocked);
        // The player can choose an island even before the flash that opens it is over.
        _button.Enabled = !isLocked || _opensSoon;
        _barrier.SceneObject.SetActive(!_opensSoon);
        _flag.SceneObject.SetActive(isCompleted);
        _name.SceneObject.SetActive(!isLocked);
        if (isCompleted)
        {
            _flag.Initialize(GameSaveData.Current.GetIslandFlagData(IslandId));
            _name.Value = IslandNames.Find(IslandId);
        }
        var progress = isUnlocked ? Math.Clamp(GameSaveData.Current.GetIslandProgressValue(IslandId), 0, 100) : 0;
        _iconBlack.Amount = (100 - progress) / 100f;
        if (isUnlocked)
            _name.Value = IslandId == GameSaveData.Current.CurrentLocation ? $"{IslandNames.Find(IslandId)} {progress}%" : $"{progress}%";
    }
}
