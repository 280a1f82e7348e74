using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A component that gets its paths from the <see cref="PathQueue"/>.</summary>
public abstract class PathSeeker : Component
{
    /// <summary>Whether a path was asked for and is not found yet. Until then the last one stays in use.</summary>
    public bool IsPathPending { get; private protected set; }

    /// <summary>Where the path shall end.</summary>
    public Vector3 Destination { get; private protected set; }

    internal abstract WalkerKind Walker { get; }

    /// <summary>Whether the component waits in the queue.</summary>
    internal bool IsQueued { get; set; }

    internal void SearchAnew()
    {
        IsPathPending = true;
        World.Navigation.Ask(this);
    }

    /// <summary>Takes over a path that was found.</summary>
    internal abstract void Follow(Vector3 start, List<Vector3> corners, PathStatus status);

    /// <summary>Called when the component stands too far from free ground to get a path.</summary>
    internal abstract void GiveUp();
}
