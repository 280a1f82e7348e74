using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lies over a piece of furniture, so that keys and gamepads can reach the piece.</summary>
public sealed class PieceHandle : Component, IPointerClick, IFocusMover, INeedsBox
{
    private InteriorDragController _dragController = null!;
    private Button _placeButton = null!;
    private bool _isGripped;

    public InteriorObject? Piece { get; private set; }

    private bool IsInHand => Piece is not null && Piece == _dragController.Selected;

    public void Initialize(InteriorDragController dragController, Button placeButton) => (_dragController, _placeButton) = (dragController, placeButton);

    /// <summary>Lays the handle over a piece; without one, switches the handle off.</summary>
    public void Follow(InteriorObject? piece)
    {
        Piece = piece;
        _isGripped &= IsInHand;
        SceneObject.SetActive(piece is not null);
        if (piece is null || GameplayCamera.Instance?.Camera is not { } camera || Transform.Parent?.GetComponent<Box>() is not { } window)
            return;
        var (bounds, low, high) = (piece.Collider.Bounds, new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        for (var corner = 0; corner < 8; corner++)
        {
            var seen = camera.WorldToScreen(bounds.Min + bounds.Size * new Vector3(corner & 1, corner >> 1 & 1, corner >> 2));
            if (window.TryGetLocalPoint(new Vector2(seen.X, seen.Y), null, out var point))
                (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        }
        var box = GetComponent<Box>()!;
        (box.Size, box.Position) = (high - low, (low + high) / 2 - window.Rect.Center);
    }

    /// <summary>From now on the arrow keys move the piece.</summary>
    public void Grip()
    {
        _isGripped = true;
        World.Ui.Focus.Choose(this);
    }

    public bool Move(Vector2 way)
    {
        if (!_isGripped || !IsInHand)
            return false;
        _dragController.Step(way);
        return true;
    }

    // Only keys press the handle: fingers and the mouse touch the piece itself.
    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsKey)
            return;
        if (!IsInHand)
        {
            _dragController.Select(Piece);
        }
        else if (_isGripped)
        {
            _isGripped = false;
            World.Ui.Focus.Choose(_placeButton);
        }
        else
        {
            Grip();
        }
    }
}
