namespace Tidemark.Game;

/// <summary>Keeps things apart.</summary>
public sealed class ConsoleSpace : Spacer
{
    public const float DefaultSpace = 10;

    /// <summary>Less than 0 for the usual one.</summary>
    public float Space
    {
        get;
        set
        {
            field = value < 0 ? DefaultSpace : value;
            Fit();
        }
    } = DefaultSpace;

    protected override float Thickness => Space;

    /// <inheritdoc cref="Space" path="/summary"/>
    public static ConsoleSpace Create(LayoutOrientation orientation, float space)
    {
        var created = InternalResources.CreateFromResource<ConsoleSpace>("Controls/ConsoleSpace");
        (created.Orientation, created.Space) = (orientation, space);
        return created;
    }
}
