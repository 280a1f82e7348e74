namespace Tidemark.Game;

/// <summary>The place at a farm where the player buys more animals.</summary>
public sealed class AnimalControlHandler : HoveringOffer
{
    [Authored] private Transform? _anchor;
    [Authored] private SceneObject? _sign;                  // tells from afar that there is something to buy
    [Authored(IsMain = true)] private AIAnimalType _animalType = AIAnimalType.Sheep;

    public AIAnimalType AnimalType => _animalType;
    public Transform Anchor => _anchor ?? Transform;

    protected override bool IsOffered => GameSaveData.Current.GetAnimalCount(_animalType) < GameSettings.Instance.GetMaxAnimalCount(_animalType);

    protected override HoveringOfferButton CreateButton() => AnimalControlButton.Create(_animalType, Anchor);
    protected override HoveringPopup CreatePopup() => AnimalPurchasePopup.Create(this, Anchor);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateSign();
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        base.OnBeginInteraction(target);
        UpdateSign();
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        base.OnEndInteraction(target);
        UpdateSign();
    }

    /// <summary>Hides the sign while the button hovers here. The sign would look like a second button.</summary>
    private void UpdateSign() => _sign?.SetActive(Targets.Count == 0 && IsOffered);
}
