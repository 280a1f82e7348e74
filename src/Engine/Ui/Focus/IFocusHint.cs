namespace Tidemark.Engine;

/// <summary>Stands beside a widget and says what it is to somebody without a pointer.</summary>
public interface IFocusHint
{
    FocusRole Role { get; }

    /// <summary>Of several with the same role the one with the least counts.</summary>
    int Effort => 0;
}
