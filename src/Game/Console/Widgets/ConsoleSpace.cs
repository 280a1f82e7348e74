namespace Tidemark.Game;

/// <summary>Keeps things apart.</summary>
public sealed class ConsoleSpace : Spacer
{
    private const float DefaultSpace = 10;

    public float Space { get; private set; } = DefaultSpace;

    /// <param name="space">Less than 0 for the usual one.</param>
    public static ConsoleSpace Create(LayoutOrientation orientation, float space)
    {
        var created = InternalResources.CreateFromResource<ConsoleSpace>("Controls/ConsoleSpace");
        created.Space = space < 0 ? DefaultSpace : space;
        created.Fit(orientation, created.Space);
        return created;
    }
}
