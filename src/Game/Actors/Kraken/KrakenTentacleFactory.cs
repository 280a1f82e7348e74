namespace Tidemark.Game;

/// <summary>Hands out the arms with which the kraken strikes.</summary>
public sealed class KrakenTentacleFactory : Factory<KrakenTentacleFactory, KrakenTentacle>;
