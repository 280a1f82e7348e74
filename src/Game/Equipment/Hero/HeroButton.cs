namespace Tidemark.Game;

/// <summary>Opens the hero's wardrobe. It tells of pieces that the player has not looked at yet.</summary>
public sealed class HeroButton : ButtonWithBadge
{
    private GameSaveData? _save;

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.NewInventoryItemsCountChanged += Show;
        Show(_save.NewCollectedItemsCount);
    }

    protected override void OnDisabled() => _save?.NewInventoryItemsCountChanged -= Show;

    private void Show(int count) => ShowBadge = count > 0;
}
