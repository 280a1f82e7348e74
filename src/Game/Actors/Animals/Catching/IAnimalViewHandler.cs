namespace Tidemark.Game;

/// <summary>A way to carry animals: in the arms or in a sack.</summary>
public interface IAnimalViewHandler
{
    bool IsAnimalCanBeCought(AnimalCatchTarget target);
    void AddAnimalView(AnimalCatchTarget target);
    void ResetView();

    /// <summary>Takes away so many of the carried animals.</summary>
    void RemoveCount(int count);
}
