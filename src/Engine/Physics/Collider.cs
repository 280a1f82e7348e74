namespace Tidemark.Engine;

/// <summary>A shape that physics knows.</summary>
public abstract class Collider : Component
{
    [Authored] private bool _isTrigger;

    /// <summary>Whether it only reports what enters and leaves it, instead of standing in the way.</summary>
    public bool IsTrigger { get => _isTrigger; set => _isTrigger = value; }

    /// <summary>The nearest object at or above with a rigid body, else the collider's own.</summary>
    public virtual SceneObject Body => SceneObject;
}
