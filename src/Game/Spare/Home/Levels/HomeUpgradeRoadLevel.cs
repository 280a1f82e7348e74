namespace Tidemark.Game;

/// <summary>One level of the home on the <see cref="HomeUpgradeScreen"/>.</summary>
public sealed class HomeUpgradeRoadLevel : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private Group _iconCanvas = null!;
    [Authored] private SceneObject _check = null!;
    [Authored] private SceneObject _lock = null!;
    [Authored] private SceneObject _points = null!;         // dots that lead to the next level
    [Authored] private LocalizedTextModule _infoText = null!;

    private int _level;
    private bool _infoUse;

    public HomeUpgradeRoadLevelState State { get; private set; } = HomeUpgradeRoadLevelState.None;

    public Image Icon => _icon;

    private SceneObject Note => _infoText.Transform.Parent!.SceneObject;

    public void Initialize(int level, HomeUpgradeVisualContainer visuals, bool isLast)
    {
        (_level, _infoUse) = (level, visuals.UpRoom || visuals.UpSize);
        Icon.Sprite = visuals.Image;
        _points.SetActive(!isLast);
        if (_infoUse)
            _infoText.Key = visuals.UpRoom ? "home_upgrade_info_room_key" : "home_upgrade_info_size_key";
        Refresh();
    }

    /// <summary>Shows whether the home has reached this level.</summary>
    public void Refresh()
    {
        var reached = GameSaveData.Current.HomeLevel;
        State = reached < _level ? HomeUpgradeRoadLevelState.Locked : HomeUpgradeRoadLevelState.Active;
        var isLocked = State == HomeUpgradeRoadLevelState.Locked;
        _check.SetActive(!isLocked);
        _lock.SetActive(isLocked);
        _iconCanvas.Alpha = isLocked ? 0.5f : 1;
        Note.SetActive(isLocked && _infoUse && _level == reached + 1);
    }
}
