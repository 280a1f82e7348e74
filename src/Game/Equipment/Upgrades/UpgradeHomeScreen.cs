namespace Tidemark.Game;

/// <summary>Explains how the home grows.</summary>
public sealed class UpgradeHomeScreen : PopupScreen<UpgradeHomeScreen, object?, object>, IGameplayScreen
{
    protected override float ClosingTime => 0.2f;

    public void Close() => Close(null);
}
