namespace Tidemark.Game;

/// <summary>The name by which the save finds the state of this object again.</summary>
public class EntityId : Component
{
    [Authored(IsMain = true)] private string _id = "";

    /// <summary>Raised with the object, its id until now and its new one.</summary>
    public event Action<EntityId, string, string>? IdChanged;

    public virtual string Id => _id;

    /// <summary>False only for a <see cref="DynamicEntityId"/> that has no number yet.</summary>
    public virtual bool IsValid => true;

    /// <summary>The id from the content, or the one that has replaced it.</summary>
    protected string OwnId => _id;

    public virtual void SetId(string? id)
    {
        var previous = _id;
        _id = id ?? "";
        RaiseIdChanged(previous, _id);
    }

    /// <summary>Lets another object use this id. Only a <see cref="DynamicEntityId"/> can do that.</summary>
    public virtual void ResetId() { }

    /// <summary>Numbers the id, so that several enemies from the same place have different ones.</summary>
    public string ChangeId(string id, int index)
    {
        var previous = _id;
        _id = $"{id}-{index}";
        RaiseIdChanged(previous, _id);
        return _id;
    }

    protected void RaiseIdChanged(string previous, string id) => IdChanged?.Invoke(this, previous, id);
}
