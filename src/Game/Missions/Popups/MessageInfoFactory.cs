namespace Tidemark.Game;

/// <summary>Hands out popups, and knows the pictures of what a player may lack.</summary>
public sealed class MessageInfoFactory : TypedFactory<MessageInfoFactory, MessageInfo, MessageInfoType>
{
    [Authored] private Dictionary<UpgradeType, Sprite> _messageInfoResourceContainers = [];
    [Authored] private Dictionary<AIAnimalType, Sprite> _messageInfoAnimalContainers = [];

    public bool IsMessageInfoResourceTypeAvailable(UpgradeType type) => _messageInfoResourceContainers.ContainsKey(type);
    public bool IsMessageInfoResourceTypeAvailable(AIAnimalType type) => _messageInfoAnimalContainers.ContainsKey(type);

    public Sprite? GetIcon(UpgradeType type) => _messageInfoResourceContainers.GetValueOrDefault(type);
    public Sprite? GetIcon(AIAnimalType type) => _messageInfoAnimalContainers.GetValueOrDefault(type);
}
