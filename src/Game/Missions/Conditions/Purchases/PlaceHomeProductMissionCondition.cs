namespace Tidemark.Game;

/// <summary>Asks the player to place a certain piece of furniture, floor or walls at home, or any piece.</summary>
public sealed class PlaceHomeProductMissionCondition : WatchingMissionCondition
{
    [Authored(IsMain = true, Names = typeof(FurnitureNames))] private string _productId = "";


    /// <summary>The piece that the mission asks for; empty if any will do.</summary>
    public string ProductId => _productId;

    public override bool NeedsSweptRoom => true;

    protected override bool IsDone => _productId.Length > 0
        && (GameSettings.Instance.GetHomePartEconomyDescriptor(_productId) is null || Save.HomeRooms.Values.Any(Holds));

    public void PerformCondition() => CurrentValue = 1;

    protected override void OnInitialize()
    {
        Save.HomeProductWasPlaced += OnHomeProductWasPlaced;
        base.OnInitialize();
    }

    protected override void OnDeInitialize()
    {
        Save.HomeProductWasPlaced -= OnHomeProductWasPlaced;
        base.OnDeInitialize();
    }

    private bool Holds(HomeRoomContainer room) => room.InteriorObjects.ContainsKey(_productId) || room.Floor == _productId || room.Walls == _productId;

    private void OnHomeProductWasPlaced(string id)
    {
        if (_productId.Length == 0)
            PerformCondition();
    }
}
