namespace Tidemark.Game;

/// <summary>A way to carry animals: in the arms or in a sack.</summary>
public interface IAnimalViewHandler
{
    bool IsAnimalCanBeCought(AnimalCatchTarget target);
    void AddAnimalView(AnimalCatchTarget target);
    void ResetView();

    /// <summary>Takes away the given number of animals, in the order in which they were caught.</summary>
    void RemoveCount(int count);
}
