namespace Tidemark.Game;

/// <summary>The place at a farm where the player buys more animals.</summary>
public sealed class AnimalControlHandler : HoveringOffer
{
    [Authored] private Transform? _anchor;
    [Authored(IsMain = true)] private AIAnimalType _animalType = AIAnimalType.Sheep;

    public AIAnimalType AnimalType => _animalType;
    public Transform Anchor => _anchor ?? Transform;

    protected override bool IsOffered => GameSaveData.Current.GetAnimalCount(_animalType) < GameSettings.Instance.GetMaxAnimalCount(_animalType);

    protected override HoveringOfferButton CreateButton() => AnimalControlButton.Create(_animalType, Anchor);
    protected override HoveringPopup CreatePopup() => AnimalPurchasePopup.Create(this, Anchor);
}
