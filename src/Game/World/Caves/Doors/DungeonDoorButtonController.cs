namespace Tidemark.Game;

/// <summary>Lets a button, or several together, open a door.</summary>
public sealed class DungeonDoorButtonController : Component
{
    [Authored] private DungeonButtonBase _button = null!;
    [Authored] private DungeonDoor _door = null!;

    public void OnButtonStateChanged() => _door.Open(_button.Pressed);

    protected override void OnCreated() => _button.StateChanged += OnButtonStateChanged;
}
