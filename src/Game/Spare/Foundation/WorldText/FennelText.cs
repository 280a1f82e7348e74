using System.Numerics;

namespace Tidemark.Game;

/// <summary>Text that stands in the world. Sizes are in font pixels.</summary>
public sealed partial class FennelText : AtlasRenderer
{
    [Authored(IsMain = true)] private string _text = "";
    [Authored] private Font _font = Font.Heavy;
    [Authored] private int _fontSize = 24;
    [Authored] private float _characterSize = 1;        // metres for each font pixel
    [Authored] private Color _color = Color.White;
    [Authored] private HorizontalAlignment _horizontal;
    [Authored] private VerticalAlignment _vertical;
    [Authored] private int _spacingX;
    [Authored] private int _spacingY;
    [Authored] private int _maxWidth;
    [Authored] private int _maxHeight;
    [Authored] private bool _breakDigits = true;
    [Authored] private TextEffect _effect;
    [Authored] private float _outlineSize;
    [Authored] private Color _outlineColor = new(1, 0, 0);
    [Authored] private Vector2 _shadowOffset = new(3, -3);
    [Authored] private Color _shadowColor = new(0, 0, 0, 0.3f);

    public string Text { get => _text; set => Change(ref _text, value); }
    public Font Font { get => _font; set => Change(ref _font, value); }
    public int FontSize { get => _fontSize; set => Change(ref _fontSize, value); }
    public HorizontalAlignment Horizontal { get => _horizontal; set => Change(ref _horizontal, value); }
    public VerticalAlignment Vertical { get => _vertical; set => Change(ref _vertical, value); }

    /// <summary>Extra space behind each letter.</summary>
    public int SpacingX { get => _spacingX; set => Change(ref _spacingX, value); }

    /// <summary>Extra space between lines.</summary>
    public int SpacingY { get => _spacingY; set => Change(ref _spacingY, value); }

    /// <summary>The width at which lines are broken; 0 for no limit.</summary>
    public int MaxWidth { get => _maxWidth; set => Change(ref _maxWidth, value); }

    /// <summary>The text ends with the line that crosses this height; 0 for no limit.</summary>
    public int MaxHeight { get => _maxHeight; set => Change(ref _maxHeight, value); }

    /// <summary>Despite its name, this keeps a number and the next word on one line.</summary>
    public bool BreakDigits { get => _breakDigits; set => Change(ref _breakDigits, value); }

    public TextEffect Effect { get => _effect; set => Change(ref _effect, value); }
    public float OutlineSize { get => _outlineSize; set => Change(ref _outlineSize, value, IsOutlineActive); }
    public Color OutlineColor { get => _outlineColor; set => Change(ref _outlineColor, value, IsOutlineActive); }
    public Vector2 ShadowOffset { get => _shadowOffset; set => Change(ref _shadowOffset, value, IsShadowActive); }
    public Color ShadowColor { get => _shadowColor; set => Change(ref _shadowColor, value, IsShadowActive); }

    /// <summary>A change of the opacity alone does not build the text again.</summary>
    public Color Color { get => _color; set => Change(ref _color, value, _color.WithAlpha(1) != value.WithAlpha(1)); }

    /// <summary>Texts with a higher order are drawn over the others.</summary>
    public int SortingOrder { get => Order; set => Order = value; }

    /// <summary>Whether the text will be built again for the next picture.</summary>
    public bool Dirty => IsStale;

    public bool IsOutlineActive => (_effect & TextEffect.Outline) != 0;
    public bool IsShadowActive => (_effect & TextEffect.Shadow) != 0;
    public bool IsNoEffectsActive => _effect == TextEffect.None;
}
