using System.Numerics;

namespace Tidemark.Game;

/// <summary>One line of a chat: a face and a bubble beside it.</summary>
public sealed class ChatMessage : Component
{
    private const float BubbleDelay = 0.1f;

    [Authored] private Row _layoutGroup = null!;
    [Authored] private Transform _flexibleSpace = null!;        // fills the line beside a short bubble
    [Authored] private Image _icon = null!;
    [Authored] private Group _iconRoot = null!;
    [Authored] private Graphic _background = null!;
    [Authored] private Group _bubble = null!;
    [Authored] private Graphic _leftTip = null!;                // the corner of the bubble that points to a face on the left
    [Authored] private Graphic _rightTip = null!;
    [Authored] private Text _text = null!;
    [Authored] private float _padding = 300;                    // units that stay free on the side without the face
    [Authored] private float _minFontSize = 10;

    private Orientation _orientation;
    private float _maxFontSize;

    /// <summary>The side on which the face stands.</summary>
    public enum Orientation
    {
        Left = 0,
        Right = 1,
    }

    public Box RectTransform => field ??= GetComponent<Box>()!;

    /// <summary>The face; null for a line without one.</summary>
    public Sprite? Icon
    {
        get => _icon.Sprite;
        set
        {
            _icon.Sprite = value;
            _iconRoot.SceneObject.SetActive(value is not null);
        }
    }

    public string Text { get => _text.Value; set => _text.Value = value; }
    public float FontSize { get => _text.Size; set => _text.Size = value; }
    public Color BackgroundColor { get => _background.Color; set => _background.Color = _leftTip.Color = _rightTip.Color = value; }
    public Color TextColor { get => _text.Color; set => _text.Color = value; }

    public Orientation MessageOrientation
    {
        get => _orientation;
        set
        {
            if (value is not (Orientation.Left or Orientation.Right))
                throw new NotImplementedException(value.ToString());
            _orientation = value;
            var isRight = value == Orientation.Right;
            var last = Transform.ChildCount - 1;
            _iconRoot.Transform.SiblingIndex = isRight ? last : 0;
            _flexibleSpace.SiblingIndex = isRight ? 0 : last;
            _leftTip.SceneObject.SetActive(!isRight);
            _rightTip.SceneObject.SetActive(isRight);
            _layoutGroup.Padding = _layoutGroup.Padding with { Left = isRight ? _padding : 0, Right = isRight ? 0 : _padding };
        }
    }

    /// <summary>Makes the line invisible, so that it can pop up.</summary>
    public void PreShow()
    {
        foreach (var part in (ReadOnlySpan<Group>)[_iconRoot, _bubble])
        {
            part.Alpha = 0;
            part.Transform.LocalScale = Vector3.Zero;
        }
    }

    /// <summary>Shrinks the text until its longest line fits, but not below the smallest size.</summary>
    public void FitText()
    {
        FontSize = _maxFontSize;
        World.Ui.Layout(RectTransform);
        FontSize = CalculateFontSize(_text.Box.Rect.Width);
    }

    public void Show()
    {
        _iconRoot.ShowCanvasGroup();
        _bubble.ShowCanvasGroup(BubbleDelay);
    }

    protected override void OnCreated() => _maxFontSize = FontSize;

    // Works only while the text has its largest size.
    private float CalculateFontSize(float maxWidth)
    {
        var width = _text.Measure(Text).X;
        return width > maxWidth ? Math.Clamp(MathF.Floor(_maxFontSize * maxWidth / width), _minFontSize, _maxFontSize) : _maxFontSize;
    }
}
