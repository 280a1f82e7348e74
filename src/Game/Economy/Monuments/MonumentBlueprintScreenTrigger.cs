namespace Tidemark.Game;

/// <summary>A place that shows the monuments without a museum around it.</summary>
public sealed class MonumentBlueprintScreenTrigger : ScreenTrigger<MonumentBlueprintScreen, MonumentBlueprintScreen.Parameters>
{
    [Authored] private List<MonumentLink> _monumentLinks = [];

    protected override MonumentBlueprintScreen.Parameters Parameters => new(_monumentLinks);
}
