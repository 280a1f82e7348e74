namespace Tidemark.Game;

/// <summary>An operation that ends with a result.</summary>
public class ContentOperation<T> : ContentOperation
{
    /// <summary>Set when the operation has succeeded.</summary>
    public T? Result { get; private set; }

    internal override object? Value => Result;

    public void Complete(T result)
    {
        Result = result;
        Complete();
    }
}
