using System.Numerics;

namespace Tidemark.Game;

/// <summary>Says on the task card what the player shall do now, on a coloured bar or in a plain line.</summary>
public sealed class GoBar : Component
{
    private static readonly Vector2 LineRoom = new(0, 4);   // units that the letters need beyond the height of the line

    [Authored] private Image _fill = null!;
    [Authored] private Text _words = null!;
    [Authored] private Box _room = null!;                   // the box of the words
    [Authored] private Outline _outline = null!;
    [Authored] private Color _lineColor;

    private Vector2? _barRoom;

    public bool IsLine
    {
        set
        {
            _barRoom ??= _room.Size;
            _fill.Enabled = _outline.Enabled = !value;
            (_words.Color, _words.Align, _room.Size) = value ? (_lineColor, Align.Left, LineRoom) : (Color.White, Align.Center, _barRoom.Value);
            // Without this, the next text would put the old alignment back.
            _words.GetComponent<LocalizedTextModule>()?.Alignment = _words.Align;
        }
    }
}
