namespace Tidemark.Game;

/// <summary>A factory that can tell whether it has room for more sources.</summary>
public interface IFillable
{
    bool CanBeFilled { get; }

    int GetAvailablePlace();
}
