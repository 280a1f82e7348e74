namespace Tidemark.Game;

/// <summary>Shows a piece of equipment. What its button does is up to the screen that opened it.</summary>
public sealed class ItemInfoScreen : PopupScreen<ItemInfoScreen, ItemInfoScreen.Parameters, ItemInfoScreen.Result>
{
    private const int TipStep = 2;                      // tutorial step in which a hand points at the button

    [Authored] private ItemInfoControl _itemInfoControl = null!;

    protected override float ClosingTime => 0.2f;

    protected override void OnLoaded(Parameters parameters)
    {
        _itemInfoControl.Initialize(parameters.EquipmentItem, parameters.ActionKey);
        _itemInfoControl.ActionButtonPressed += () =>
        {
            TutorialController.Instance?.HideAll();
            Close(new Result(IsActionButtonPressed: true));
        };
        base.OnLoaded(parameters);
        if (GameSaveData.Current.FindItemToPointAt(TipStep) == parameters.EquipmentItem)
            PointAtButton(GameSaveData.Current);
    }

    private void PointAtButton(GameSaveData save)
    {
        if (save.FirstEquippedItemTutorialStep == TipStep)
            save.FirstEquippedItemTutorialStep++;
        else
            save.FirstSwordTutorialStep++;
        _itemInfoControl.ShowActionButtonTutorial();
    }

    /// <param name="ActionKey">The text of the button; without one there is no button.</param>
    public sealed record Parameters(EquipmentItem EquipmentItem, string? ActionKey = null);

    public sealed record Result(bool IsActionButtonPressed);
}
