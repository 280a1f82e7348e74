namespace Tidemark.Game;

/// <summary>Hands out the price tags of building sites.</summary>
public sealed class ResourceReceiverCounterFactory : TypedFactory<ResourceReceiverCounterFactory, ResourceReceiverCounter, ResourceIndicatorType>;
