namespace Tidemark.Game;

internal sealed class GemExchangeSample : IScreenSample
{
    public void Open()
    {
        foreach (var (gem, amount) in (ReadOnlySpan<(ResourceType, int)>)[(ResourceType.Ruby, 1), (ResourceType.Emerald, 4), (ResourceType.Sapphire, 8)])
            GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, gem, amount, "sample");
        ExchangeScreen.Show(new ExchangeScreen.Parameters([], ResourceType.None));
    }
}
