namespace Tidemark.Game;

/// <summary>The way into a cave, which rests for a while after each visit.</summary>
public sealed class CaveGate : BaseGate
{
    public bool Opened => GameSaveData.Current.IslandCaveTimeToUpdate() <= 0;
}
