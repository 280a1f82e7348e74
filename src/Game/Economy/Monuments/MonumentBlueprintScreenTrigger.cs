namespace Tidemark.Game;

/// <summary>A mat that opens the museum's screen.</summary>
public sealed class MonumentBlueprintScreenTrigger : ScreenTrigger<MonumentBlueprintScreen, MonumentBlueprintScreen.Parameters>
{
    [Authored] private List<MonumentLink> _monumentLinks = [];

    protected override bool CanOpen => _monumentLinks is not [{ WasPutTogether: true }];
    protected override MonumentBlueprintScreen.Parameters Parameters => new(_monumentLinks);
}
