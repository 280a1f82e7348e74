namespace Tidemark.Game;

// The same values by the other names that code may use.
public static partial class UIScreenLayout
{
    /// <inheritdoc cref="Order"/>
    public static int OrderStart { get => Order; set => Order = value; }

    /// <inheritdoc cref="PlaneDistance"/>
    public static float UiPlaneStart { get => PlaneDistance; set => PlaneDistance = value; }

    /// <inheritdoc cref="PlaneDistanceStep"/>
    public static float UiPlaneDistance { get => PlaneDistanceStep; set => PlaneDistanceStep = value; }
}
