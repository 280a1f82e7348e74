namespace Tidemark.Game;

/// <summary>Asks for so many animals of a kind on their farm.</summary>
public sealed class PurchaseAnimalMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private AIAnimalType _animalType;
    [Authored(Names = typeof(ProductNames))] private string _farmProductId = "";


    public override Transform? GetCameraFocus(Transform? defaultTarget) => GetCameraFocusByName(_farmProductId) ?? defaultTarget;

    protected override void OnInitialize()
    {
        // No farm holds more animals than that.
        if (TargetValue >= GameSettings.Instance.GetMaxAnimalCount(_animalType))
            ForceComplete();
        CurrentValue = Save.GetAnimalCount(_animalType);
        Save.AnimalCountUpdated += OnAnimalCountUpdated;
    }

    protected override void OnDeInitialize() => Save.AnimalCountUpdated -= OnAnimalCountUpdated;

    private void OnAnimalCountUpdated(AIAnimalType type, int count)
    {
        if (type == _animalType)
            CurrentValue = count;
    }
}
