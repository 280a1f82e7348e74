using System.Numerics;

namespace Tidemark.Game;

/// <summary>Draws on the floor while the player furnishes: the room's grid, and where the piece in his hand would stand.</summary>
public sealed class PieceFootprint : Component
{
    private const float Rim = 0.35f;                        // metres by which the coloured floor is wider than the piece

    private static readonly Color Refused = new(1, 0.16f, 0.12f);

    [Authored] private InteriorDragController _dragController = null!;
    [Authored] private Model _shape = null!;
    [Authored] private Transform _grid = null!;

    protected override void OnLateUpdate()
    {
        var room = HomeRoomSet.Instance?.CurrentRoom;
        _grid.SceneObject.SetActive(room is not null);
        if (room is not null)
            _grid.Position = room.Bounds.Center with { Y = room.Bounds.Min.Y };
        var piece = _dragController.Selected is { SceneObject.Tag: not InteriorObject.WallTag, IsCarpet: false } held && room is not null ? held : null;
        _shape.SceneObject.SetActive(piece is not null);
        if (piece is null)
            return;
        var (place, turn) = (piece.Collider.Bounds.Center with { Y = room!.Bounds.Min.Y }, piece.Transform.Rotation);
        (_shape.Transform.Position, _shape.Transform.Rotation) = (place, turn);
        _shape.Transform.LocalScale = new Vector3(piece.Collider.Size.X + Rim, 1, piece.Collider.Size.Z + Rim);
        if (_shape.Materials.Count > 0)
        {
            _shape.SetOverride(0, PropertyId.ColorToLerp, Refused);
            _shape.SetOverride(0, PropertyId.LerpValue, piece.IsRefused ? 1 : 0);
        }
    }
}
