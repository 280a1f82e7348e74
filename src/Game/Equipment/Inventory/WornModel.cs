namespace Tidemark.Game;

/// <summary>Shows a worn item on a figure, with the model that is named like the item.</summary>
public sealed class WornModel : CharacterInventoryItem
{
    [Authored(IsMain = true)] private Model _model = null!;
    [Authored(Names = typeof(WeaponNames))] private List<string> _ids = [];      // the only items that fit here; empty for all

    public override void SwitchActive(string id)
    {
        var shape = _ids.Count == 0 || _ids.Contains(id) ? World.Content.Find<ModelRecipe>(id) : null;
        SetActive(shape is not null);
        if (shape is not null)
            (Id, _model.Shape) = (id, shape);
    }
}
