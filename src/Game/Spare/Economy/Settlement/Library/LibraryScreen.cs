namespace Tidemark.Game;

/// <summary>Shows better ways to dig for gems, on a track of cards as in the laboratory. The mines themselves are improved elsewhere.</summary>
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
