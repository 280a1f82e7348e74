namespace Tidemark.Game;

/// <summary>Shows the name of the game.</summary>
public sealed class TemporaryAppSplash : LoomAppSplash
{
    private const string ProductName = "Tidemark";

    [Authored] private Text _label = null!;

    public override void Show(LoomAppSplashConfig config)
    {
        _label.Value = ProductName;
        ApplyCameraSettings();
    }
}
