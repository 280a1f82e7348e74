namespace Tidemark.Game;

/// <summary>An id for objects that are created during the game, like workers. The first worker is called Worker_0, the second Worker_1.</summary>
public sealed class DynamicEntityId : EntityId
{
    private string _dynamicId = "";

    public override string Id => IsValid ? _dynamicId : OwnId;
    public override bool IsValid => _dynamicId.Length > 0;

    /// <summary>The name that all objects of this kind share.</summary>
    public string BaseID => OwnId;

    /// <summary>The number at the end of the id; -1 if there is none.</summary>
    public int Index { get; private set; } = -1;

    /// <param name="id">The id in the save; null makes a new one.</param>
    public override void SetId(string? id)
    {
        var previous = _dynamicId;
        var controller = DynamicEntityIdsController.Instance;
        _dynamicId = !string.IsNullOrEmpty(id) ? id : controller?.GenerateEntityId(this) ?? $"{OwnId}{DynamicEntityIdsController.DefaultIdSeparator}0";
        Index = DynamicEntityIdsController.GetEntityIdIndex(this);
        controller?.AddDynamicEntityId(this);
        RaiseIdChanged(previous, _dynamicId);
    }

    /// <summary>Frees the number for another object.</summary>
    public override void ResetId() => DynamicEntityIdsController.Instance?.RemoveDynamicEntityId(this);
}
