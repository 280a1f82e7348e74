namespace Tidemark.Game;

/// <summary>A fixed space between widgets.</summary>
public sealed class ConsoleSpace : Spacer
{
    public const float DefaultSpace = 10;

    private float _space = DefaultSpace;

    /// <summary>The space in units; below 0 for the usual one.</summary>
    public float Space { get => _space; set => SetSpace(value); }

    protected override float Thickness => _space;

    public static ConsoleSpace Create(LayoutOrientation orientation, float space)
    {
        var created = InternalResources.CreateFromResource<ConsoleSpace>("Controls/ConsoleSpace");
        created.SetOrientation(orientation, updateView: false);
        created.SetSpace(space, updateView: false);
        created.UpdateView();
        return created;
    }

    /// <param name="updateView">False while more changes will follow.</param>
    public void SetSpace(float space, bool updateView = true)
    {
        if (space < 0)
            space = DefaultSpace;
        if (_space == space)
            return;
        _space = space;
        if (updateView)
            UpdateView();
    }
}
