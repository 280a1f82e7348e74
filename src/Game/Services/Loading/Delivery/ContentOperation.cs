namespace Tidemark.Game;

/// <summary>An operation on content that may take a while, such as a download. The caller releases it in the end.</summary>
public class ContentOperation
{
    public bool IsDone { get; private set; }

    /// <summary>Whether the operation has not been released yet.</summary>
    public bool IsValid { get; private set; } = true;

    public Exception? Error { get; private set; }

    /// <summary>How far the operation is, from 0 to 1.</summary>
    public float PercentComplete { get; set; }

    /// <summary>How far a running download is, from 0 to 1. Whether it has ended says <see cref="IsDone"/>.</summary>
    public float DownloadedPercent { get; set; }

    internal virtual object? Value => null;

    public void Complete() => (IsDone, PercentComplete) = (true, 1);
    public void Fail(Exception error) => (IsDone, Error) = (true, error);
    public void Release() => IsValid = false;

    /// <summary>Does not really wait: it throws if the operation is not done yet.</summary>
    public virtual void WaitForCompletion()
    {
        if (!IsDone)
            throw new InvalidOperationException("This takes longer than the game can stand still.");
    }
}
