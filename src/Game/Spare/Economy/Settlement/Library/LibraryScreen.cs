namespace Tidemark.Game;

/// <summary>Sells improvements of the gem mines that have no effect yet. Those that work are on the <see cref="GemsMineUpgradeScreen"/>.</summary>
public sealed class LibraryScreen : TrackScreen<LibraryScreen, object?, ResourceMineGradeItemView>
{
    public ResourceMineGradeItemView CreateItem(ResourceMineGradeSettings grade, int index)
    {
        var item = AddItem();
        item.Initialize(grade, index);
        return item;
    }

    protected override void OnLoaded(object? parameters)
    {
        StartAt(-1);
        base.OnLoaded(parameters);
    }

    protected override void ShowInPreview(ResourceMineGradeItemView item) =>
        PurchasingPreview.Configure(GameSettings.Instance.GetResourceIcon(item.GradeSettings.ResourceType), item.GradeSettings.GradeDescriptionKey ?? "");
}
