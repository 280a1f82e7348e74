namespace Tidemark.Game.Tests;

/// <summary>Stands in for the way into the store.</summary>
public sealed class OpenStore : Component, IStoreEntrance
{
    public List<string> Visits { get; } = [];

    public void ShowStore(string source, StoreScreen.SnappingResource snapTo) => Visits.Add($"{source} {snapTo}");
}
