namespace Tidemark.Game;

/// <summary>A factory that takes raw goods only while it has room for their products.</summary>
public interface IFillable
{
    bool CanBeFilled { get; }

    int GetAvailablePlace();
}
