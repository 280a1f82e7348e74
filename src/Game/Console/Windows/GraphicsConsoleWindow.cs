namespace Tidemark.Game;

/// <summary>Changes the quality of the graphics until the game ends.</summary>
public sealed class GraphicsConsoleWindow : CustomConsoleWindow
{
    public GraphicsConsoleWindow()
    {
        Caption = "Graphics";
        var quality = World.Current.Platform.Graphics.Quality;
        this.AddIntDropdownProperty("Anti Aliasing").AddItems((0, "Disabled"), (2, "SMAA 2x"), (4, "SMAA 4x"), (8, "SMAA 8x"))
            .SetValue(quality.Samples).AddValueChangedHandler(list => quality.Samples = list.Value);
        this.AddEnumDropdownProperty<ShadowKind>("Shadows")
            .AddItems((ShadowKind.Disabled, "Disabled"), (ShadowKind.HardOnly, "Hard Shadows Only"), (ShadowKind.All, "Hard and Soft Shadows"))
            .SetValue(quality.Shadows).AddValueChangedHandler(list => quality.Shadows = list.Value);
        this.AddEnumDropdownProperty<ShadowResolution>("Shadows Resolution")
            .SetValue(quality.ShadowResolution).AddValueChangedHandler(list => quality.ShadowResolution = list.Value);
        this.AddIntDropdownProperty("V Sync").AddItems((0, "Disabled"), (1, "Every VBlank"), (2, "Every 2nd VBlank"))
            .SetValue(quality.VerticalSync).AddValueChangedHandler(list => quality.VerticalSync = list.Value);
    }
}
