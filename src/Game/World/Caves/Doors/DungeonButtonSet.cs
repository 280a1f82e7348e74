namespace Tidemark.Game;

/// <summary>Several buttons that count as one: all of them must be pressed.</summary>
public sealed class DungeonButtonSet : DungeonButtonBase
{
    [Authored(IsMain = true)] private List<DungeonButton> _buttons = [];

    public override Transform? Next => Nearest.Of(_buttons, static button => !button.Pressed)?.Transform;

    public void UpdateState() => Pressed = _buttons.TrueForAll(static button => button.Pressed);

    protected override void OnCreated()
    {
        foreach (var button in _buttons)
            button.StateChanged += UpdateState;
    }
}
