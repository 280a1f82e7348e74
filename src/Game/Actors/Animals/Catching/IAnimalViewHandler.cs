namespace Tidemark.Game;

/// <summary>One way to carry animals.</summary>
public interface IAnimalViewHandler
{
    bool IsAnimalCanBeCought(AnimalCatchTarget target);
    void AddAnimalView(AnimalCatchTarget target);
    void ResetView();

    /// <summary>So many were handed over, those first that came first.</summary>
    void RemoveCount(int count);
}
