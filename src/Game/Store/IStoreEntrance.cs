namespace Tidemark.Game;

/// <summary>Leads the player into the store.</summary>
public interface IStoreEntrance
{
    /// <param name="source">What made the player go there, for the reports.</param>
    void ShowStore(string source, StoreScreen.SnappingResource snapTo);
}
