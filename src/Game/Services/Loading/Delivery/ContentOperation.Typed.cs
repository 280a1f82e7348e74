namespace Tidemark.Game;

/// <summary>Something that takes a while and gives a result.</summary>
public class ContentOperation<T> : ContentOperation
{
    /// <summary>There once it is done, unless it failed.</summary>
    public T? Result { get; private set; }

    internal override object? Value => Result;

    public void Complete(T result)
    {
        Result = result;
        Complete();
    }
}
