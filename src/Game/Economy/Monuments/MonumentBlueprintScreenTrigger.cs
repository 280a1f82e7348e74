namespace Tidemark.Game;

/// <summary>A place that shows the monuments to a hero who stops there, such as the mat at the museum's door.</summary>
public sealed class MonumentBlueprintScreenTrigger : ScreenTrigger<MonumentBlueprintScreen, MonumentBlueprintScreen.Parameters>
{
    [Authored] private List<MonumentLink> _monumentLinks = [];

    protected override bool CanOpen => _monumentLinks is not [{ WasPutTogether: true }];
    protected override MonumentBlueprintScreen.Parameters Parameters => new(_monumentLinks);
}
