namespace Tidemark.Game;

/// <summary>Lets keys press the button beside it, while no other screen lies over it.</summary>
public sealed class KeyTap : Component
{
    [Authored(IsMain = true)] private List<Key> _keys = [Key.Space, Key.Enter];

    private LoomButton _button = null!;
    private IUIScreen? _screen;

    protected override void OnCreated()
    {
        _button = SceneObject.GetRequiredComponent<LoomButton>();
        _screen = GetComponentInParent<IUIScreen>(includeInactive: true);
    }

    protected override void OnUpdate()
    {
        if (World.Input.IsTyping || UserInputService.Instance is { IsEnabled: false } || UIScreenLayout.Screens.LastOrDefault() != _screen)
            return;
        foreach (var key in _keys)
        {
            if (World.Input.WasPressed(key))
                _button.Tap();
        }
    }
}
