namespace Tidemark.Game;

/// <summary>The map of one level with its stones.</summary>
public sealed class TeleportScreenMap : Component
{
    [Authored(IsMain = true, Names = typeof(LevelNames))] private string _level = "";
    [Authored] private List<TeleportScreenButton> _teleportButtons = [];

    public void Initialize(TeleportScreen.Parameters parameters, Action<string> onSelected)
    {
        SceneObject.SetActive(parameters.Level == _level);
        if (parameters.Level != _level)
            return;
        foreach (var button in _teleportButtons)
            button.Initialize(parameters.Current, onSelected);
    }
}
