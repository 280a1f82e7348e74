namespace Tidemark.Game;

public sealed class ConsoleButton : SizedWidgetView, IConsoleInteractableWidget
{
    private const float HeldBackAlpha = 0.4f;

    [Authored] private LoomButton _button = null!;
    [Authored] private Plate _background = null!;
    [Authored] private Text _text = null!;
    [Authored] private Group _canvasGroup = null!;

    public event Action<ConsoleButton>? Click;

    public string Text { get => _text.Value; set => _text.Value = value; }
    public Color TextColor { get => _text.Color; set => _text.Color = value; }

    public Color BackgroundColor
    {
        get => _background.Color;
        set
        {
            _background.Color = value;
            _background.Edge = Color.Lerp(value, Color.Black, 0.25f);
        }
    }

    public bool Interactable
    {
        get => _button.IsInteractable;
        set
        {
            _button.IsInteractable = _canvasGroup.IsInteractable = value;
            _canvasGroup.Alpha = value ? 1 : HeldBackAlpha;
        }
    }

    /// <summary>Whether the button can be pressed now.</summary>
    public bool InteractableInHierarchy => _button.CanBeUsed;

    public static ConsoleButton Create(string text = "")
    {
        var button = InternalResources.CreateFromResource<ConsoleButton>("Controls/ConsoleButton");
        button.Text = text;
        return button;
    }

    public ConsoleButton SetText(string text)
    {
        Text = text;
        return this;
    }

    public ConsoleButton SetBackgroundColor(Color color)
    {
        BackgroundColor = color;
        return this;
    }

    public ConsoleButton SetTextColor(Color color)
    {
        TextColor = color;
        return this;
    }

    public ConsoleButton AddClickHandler(Action<ConsoleButton> handler)
    {
        Click += handler;
        return this;
    }

    protected override void OnCreated() => _button.OnClick += () => Click?.Invoke(this);
}
