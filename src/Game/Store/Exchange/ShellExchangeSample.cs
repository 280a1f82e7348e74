namespace Tidemark.Game;

internal sealed class ShellExchangeSample : IScreenSample
{
    public void Open()
    {
        foreach (var (shell, amount) in (ReadOnlySpan<(ResourceType, int)>)[(ResourceType.Shell, 9), (ResourceType.ShellConch, 5), (ResourceType.ShellStar, 1)])
            GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, shell, amount, "sample");
        ExchangeShellScreen.Show(new ExchangeShellScreen.Parameters(
            [ResourceType.Shell, ResourceType.ShellConch, ResourceType.ShellCoral, ResourceType.ShellStar], ResourceType.Gold, "change_shells_key"));
    }
}
