using System.Numerics;

namespace Tidemark.Game;

/// <summary>One line of a chat: a face and a bubble.</summary>
public sealed class ChatMessage : Component
{
    private const float BubbleDelay = 0.1f;

    [Authored] private Image _icon = null!;
    [Authored] private Group _iconRoot = null!;
    [Authored] private Graphic _background = null!;
    [Authored] private Group _bubble = null!;
    [Authored] private Text _text = null!;
    [Authored] private float _minFontSize = 10;

    private Orientation _orientation;

    /// <summary>The side on which the face stands.</summary>
    public enum Orientation
    {
        Left = 0,
        Right = 1,
    }

    /// <summary>None for a line without a face.</summary>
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
    public Color BackgroundColor { get => _background.Color; set => _background.Color = value; }
    public Color TextColor { get => _text.Color; set => _text.Color = value; }

    public Orientation MessageOrientation
    {
        get => _orientation;
        set
        {
            _orientation = value;
            _iconRoot.Transform.SiblingIndex = value == Orientation.Left ? 0 : Transform.ChildCount - 1;
        }
    }

    /// <summary>Makes it invisible, so that it can come.</summary>
    public void PreShow()
    {
        foreach (var part in (ReadOnlySpan<Group>)[_iconRoot, _bubble])
        {
            part.Alpha = 0;
            part.Transform.LocalScale = Vector3.Zero;
        }
    }

    /// <summary>Lets the text take the largest size with which it fits into the bubble.</summary>
    public void FitText() => _text.FitMin = _minFontSize;

    public void Show()
    {
        _iconRoot.ShowCanvasGroup();
        _bubble.ShowCanvasGroup(BubbleDelay);
    }
}
