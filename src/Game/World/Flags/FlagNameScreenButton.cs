namespace Tidemark.Game;

/// <summary>Hovers over a flagpole and opens the editor for flag and name.</summary>
public sealed class FlagNameScreenButton : HoveringButton
{
    [Authored] private LoomButton _button = null!;

    private FlagNameScreenHandler? _handler;

    /// <summary>The part of the button that is pressed.</summary>
    public Transform Target => _button.Transform;

    public static FlagNameScreenButton Create(FlagNameScreenHandler handler, Transform anchor)
    {
        var button = FlagNameScreenButtonFactory.Instance.Create();
        button.Initialize(handler, anchor);
        return button;
    }

    public void Initialize(FlagNameScreenHandler handler, Transform anchor)
    {
        _handler = handler;
        Hover(anchor);
    }

    protected override void OnCreated() => _button.OnClick += () => _handler?.ShowFlagNameScreen();
}
