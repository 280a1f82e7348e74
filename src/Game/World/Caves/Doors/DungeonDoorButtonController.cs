using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Lets a button, or several together, open a door. They may lie beyond the picture, so the arrow leads the hero to them once he has
/// stood before the closed door.
/// </summary>
public sealed class DungeonDoorButtonController : Component
{
    private const float SightDistance = 5;          // metres; a hero so near to the door has stood before it

    [Authored] private DungeonButtonBase _button = null!;
    [Authored] private DungeonDoor _door = null!;

    private bool _isSought;

    /// <summary>The button that the hero may press next. Null until he has stood before the door, and once all are pressed.</summary>
    public Transform? NextStep => _isSought ? _button.Next : null;

    public void OnButtonStateChanged() => _door.Open(_button.Pressed);

    protected override void OnCreated() => _button.StateChanged += OnButtonStateChanged;

    protected override void OnUpdate() => _isSought |= !_button.Pressed && Location.Instance?.PlayerCharacter is { } hero
        && Vector3.Distance(hero.Transform.Position, _door.Transform.Position) <= SightDistance;
}
