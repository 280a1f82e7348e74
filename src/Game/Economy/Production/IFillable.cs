namespace Tidemark.Game;

/// <summary>A factory that says whether it takes more.</summary>
public interface IFillable
{
    bool CanBeFilled { get; }

    int GetAvailablePlace();
}
