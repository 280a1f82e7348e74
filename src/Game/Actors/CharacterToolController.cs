namespace Tidemark.Game;

/// <summary>Shows the tool that belongs to the present action.</summary>
public sealed class CharacterToolController : Component
{
    [Authored(IsMain = true)] private List<CharacterTool> _tools = [];

    public void SelectTool(CharacterAction action)
    {
        foreach (var tool in _tools)
            tool.SceneObject.SetActive(tool.CharacterAction == action);
    }

    /// <summary>Seconds to the blow; 0 without such a tool.</summary>
    public float GetActionTime(CharacterAction action) => Find(action)?.CharacterActionTime ?? 0;

    public void SetToolActionTimeMultiplier(CharacterAction action, float multiplier) => Find(action)?.SetActionTimeMultiplier(multiplier);

    private CharacterTool? Find(CharacterAction action) => _tools.Find(tool => tool.CharacterAction == action);
}
