namespace Tidemark.Game;

/// <summary>A piece of equipment on a figure, seen while it is worn.</summary>
public class CharacterInventoryItem : Component
{
    [Authored] private string _id = "";

    public string Id { get => _id; protected set => _id = value; }

    /// <param name="id">What is worn now; empty for nothing.</param>
    public virtual void SwitchActive(string id) => SetActive(id == Id);

    public void SetActive(bool value) => SceneObject.SetActive(value);
}
