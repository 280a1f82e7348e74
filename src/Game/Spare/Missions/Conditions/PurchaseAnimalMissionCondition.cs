namespace Tidemark.Game;

/// <summary>Asks for a number of animals of one kind on their farm.</summary>
public sealed class PurchaseAnimalMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private AIAnimalType _animalType;
    [Authored(Names = typeof(ProductNames))] private string _farmProductId = "";


    public override Transform? GetCameraFocus(Transform? defaultTarget) => GetCameraFocusByName(_farmProductId) ?? defaultTarget;

    protected override void OnInitialize()
    {
        // Else a mission that asks for more animals than the farm can hold could not be finished.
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
