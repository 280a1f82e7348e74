namespace Tidemark.Game;

/// <summary>A factory that can tell whether it has room for more raw goods.</summary>
public interface IFillable
{
    bool CanBeFilled { get; }

    int GetAvailablePlace();
}
