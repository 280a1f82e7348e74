namespace Tidemark.Engine;

/// <summary>The callbacks that the world may call on a component.</summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    Created = 1 << 0,
    Enabled = 1 << 1,
    Started = 1 << 2,
    PhysicsStep = 1 << 3,
    Update = 1 << 4,
    LateUpdate = 1 << 5,
    Trigger = 1 << 6,
    ApplicationPause = 1 << 7,
    ApplicationFocus = 1 << 8,
    ApplicationQuit = 1 << 9,
    Disabled = 1 << 10,
    Destroyed = 1 << 11,
    TriggerStay = 1 << 12,
    Collision = 1 << 13,

    /// <summary>A component with any of these callbacks has to be started before its first step.</summary>
    Stepped = Started | PhysicsStep | Update | LateUpdate,
}
