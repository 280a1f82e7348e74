namespace Tidemark.Game;

/// <summary>Shows a piece that is for sale. The shop that opened the screen sells it.</summary>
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

    /// <param name="IsAvailable">Whether the piece can be bought now.</param>
    /// <param name="ResourceType">What the piece is paid with.</param>
    public sealed record Parameters(EquipmentItem EquipmentItem, bool IsAvailable = false, ResourceType ResourceType = ResourceType.Money, int Price = 0);

    public sealed record Result(bool IsTryingToBuy);
}
