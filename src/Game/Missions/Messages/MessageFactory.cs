namespace Tidemark.Game;

public sealed class MessageFactory : Factory<MessageFactory, Message>;
