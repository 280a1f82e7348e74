using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a button open a door.</summary>
public sealed class DungeonDoorButtonController : Component
{
    private const float SightDistance = 5;          // metres from which the hero sees that the door is closed

    [Authored] private DungeonButtonBase _button = null!;
    [Authored] private DungeonDoor _door = null!;

    private bool _isSought;

    /// <summary>The button that the hero must press next, if he has been at the closed door.</summary>
    public Transform? NextStep => _isSought ? _button.Next : null;

    public void OnButtonStateChanged() => _door.Open(_button.Pressed);

    protected override void OnCreated() => _button.StateChanged += OnButtonStateChanged;

    protected override void OnUpdate() => _isSought |= !_button.Pressed && Location.Instance?.PlayerCharacter is { } hero
        && Vector3.Distance(hero.Transform.Position, _door.Transform.Position) <= SightDistance;
}
