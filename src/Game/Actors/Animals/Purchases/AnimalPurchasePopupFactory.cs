namespace Tidemark.Game;

public sealed class AnimalPurchasePopupFactory : Factory<AnimalPurchasePopupFactory, AnimalPurchasePopup>;
