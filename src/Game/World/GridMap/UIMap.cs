using System.Numerics;

namespace Tidemark.Game;

/// <summary>Draws the level as a board of small pieces, one for each <see cref="MapDescriptor"/> in it.</summary>
public sealed class UIMap : Component
{
    private const float CellSize = 114;                         // units
    private const float CellGround = 6;                         // metres that a cell stands for
    private const float PopTime = 0.15f;                        // seconds
    private const float PopStep = 0.02f;                        // seconds from each piece to the next one further out

    [Authored] private Box? _field;                             // grows until all pieces lie on it

    public static Vector3 PlaceOf(Vector3 position) => new(position.X * CellSize / CellGround, position.Z * CellSize / CellGround, 0);

    public void Create()
    {
        var cells = World.FindAll<MapDescriptor>().ConvertAll(descriptor => UIMapCell.Create(descriptor.Type, descriptor.Transform.Position));
        var reach = Vector3.Zero;
        var delay = 0f;
        foreach (var cell in cells.OrderBy(cell => cell.Transform.LocalPosition.LengthSquared()))
        {
            reach = Vector3.Max(reach, Vector3.Abs(cell.Transform.LocalPosition));
            cell.Transform.LocalScale = Vector3.Zero;
            cell.Transform.ScaleTo(1, PopTime).SetEase(Ease.OutBack).SetDelay(delay += PopStep).SetUnscaled();
        }
        _field?.Size = Vector2.Max(_field.Size, 2 * new Vector2(reach.X + CellSize, reach.Y + CellSize) * new Vector2(Transform.LocalScale.X));
    }

    protected override void OnCreated() => Create();
}
