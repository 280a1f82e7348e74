namespace Tidemark.Game;

/// <summary>The hero's house on the island. Once it is paid he goes in by himself.</summary>
public sealed class Home : Component
{
    private const float JoyTime = 1.3f;                     // seconds in which he sees what he has built

    [Authored] private LimitedResourceReceiver _resourceReceiver = null!;
    [Authored] private HomeDoor _homeDoor = null!;
    [Authored] private Text _levelLabel = null!;

    private GameSaveData? _save;

    protected override void OnCreated() => _resourceReceiver.Full += () => StartRoutine(GoIn());

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.HomeXPUpdated += ShowLevel;
        ShowLevel(_save.HomeXp);
    }

    protected override void OnDisabled() => _save?.HomeXPUpdated -= ShowLevel;

    private IEnumerator<Wait> GoIn()
    {
        // Who paid in the doorway would be gone before he saw his house.
        _homeDoor.SceneObject.SetActive(false);
        yield return Wait.Seconds(JoyTime);
        _homeDoor.SceneObject.SetActive(true);
        if (Location.Instance?.PlayerCharacter is { } hero)
            _homeDoor.Enter(hero);
    }

    private void ShowLevel(int xp) => _levelLabel.Value = $"LV {_save!.HomeXPLevel}";
}
