namespace Tidemark.Game;

/// <summary>Shows the hero's backpack on his back.</summary>
public sealed class PlayerCharacterBackpackController : Component
{
    [Authored(IsMain = true)] private CharacterBackpack _backpack = null!;

    private GameSaveData? _save;

    public void Select(BackpackType type) => _backpack.Select(type);

    protected override void OnEnabled()
    {
        if (GameSurroundings.Current.IsIntroScene)
        {
            _backpack.SceneObject.SetActive(false);
            return;
        }
        _save = GameSaveData.Current;
        Select(GameSettings.Instance.BackpackEndlessEnable ? _save.PlayerCharacterBackpack : BackpackType.Default);
        _save.PlayerCharacterBackpackChanged += Select;
    }

    protected override void OnDisabled()
    {
        _save?.PlayerCharacterBackpackChanged -= Select;
        _save = null;
    }
}
