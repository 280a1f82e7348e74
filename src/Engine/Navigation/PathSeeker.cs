using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Gets its paths from the <see cref="PathQueue"/>.</summary>
public abstract class PathSeeker : Component
{
    /// <summary>A path was asked for and is not found yet. Until then it goes on with the last one.</summary>
    public bool IsPathPending { get; private protected set; }

    /// <summary>Where the path shall end.</summary>
    public Vector3 Destination { get; private protected set; }

    internal abstract WalkerKind Walker { get; }

    /// <summary>Set while it waits in the queue.</summary>
    internal bool IsQueued { get; set; }

    internal void SearchAnew()
    {
        IsPathPending = true;
        World.Navigation.Ask(this);
    }

    /// <summary>Takes a path that was found.</summary>
    internal abstract void Follow(Vector3 start, List<Vector3> corners, PathStatus status);

    /// <summary>There is no path.</summary>
    internal abstract void GiveUp();
}
