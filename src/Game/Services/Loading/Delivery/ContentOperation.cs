namespace Tidemark.Game;

/// <summary>Something that takes a while. Whoever asked for it waits until it is done, and releases it.</summary>
public class ContentOperation
{
    public bool IsDone { get; private set; }

    /// <summary>Until it is released.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>Why it failed.</summary>
    public Exception? Error { get; private set; }

    /// <summary>How far it has come, from 0 to 1.</summary>
    public float PercentComplete { get; set; }

    /// <summary>The part that is on the device, from 0 to 1.</summary>
    public float DownloadedPercent { get; set; }

    internal virtual object? Value => null;

    public void Complete() => (IsDone, PercentComplete) = (true, 1);
    public void Fail(Exception error) => (IsDone, Error) = (true, error);
    public void Release() => IsValid = false;

    /// <summary>Ends it at once, while the game stands still.</summary>
    /// <exception cref="InvalidOperationException">It cannot be hurried.</exception>
    public virtual void WaitForCompletion()
    {
        if (!IsDone)
            throw new InvalidOperationException("This takes longer than the game can stand still.");
    }
}
