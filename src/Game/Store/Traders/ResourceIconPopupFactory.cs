namespace Tidemark.Game;

public sealed class ResourceIconPopupFactory : Factory<ResourceIconPopupFactory, ResourceIconPopup>;
