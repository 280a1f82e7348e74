namespace Tidemark.Game;

public sealed class ResourceTypeSelector : UIEnumSelector<ResourceType>;
