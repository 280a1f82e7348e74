namespace Tidemark.Game;

/// <summary>Shows a piece that is for sale. The shop hands it over when the player wants it.</summary>
public sealed class ItemBuyScreen : PopupScreen<ItemBuyScreen, ItemBuyScreen.Parameters, ItemBuyScreen.Result>
{
    [Authored] private ItemInfoBuyControl _itemInfoBuyControl = null!;

    protected override float ClosingTime => 0.2f;

    protected override void OnLoaded(Parameters parameters)
    {
        _itemInfoBuyControl.Initialize(parameters.EquipmentItem, parameters.IsAvailable, parameters.ResourceType, parameters.Price);
        _itemInfoBuyControl.ActionButtonPressed += () =>
        {
            TutorialController.Instance?.HideAll();
            Close(new Result(IsTryingToBuy: true));
        };
        base.OnLoaded(parameters);
    }

    /// <param name="EquipmentItem">The piece.</param>
    /// <param name="IsAvailable">Whether it can be bought here and now.</param>
    /// <param name="ResourceType">What the piece is paid with.</param>
    /// <param name="Price">The price; 0 for a piece without one.</param>
    public sealed record Parameters(EquipmentItem EquipmentItem, bool IsAvailable = false, ResourceType ResourceType = ResourceType.Money, int Price = 0);

    public sealed record Result(bool IsTryingToBuy);
}
