namespace Tidemark.Game.Tests.Store;

/// <summary>A world with nothing but a save and a store that does what the test says.</summary>
internal sealed class TrialShop : IDisposable
{
    private readonly UiBench _bench;

    /// <param name="isOpen">Whether the store is ready at once.</param>
    /// <param name="scene">What else is there.</param>
    public TrialShop(bool isOpen = true, string scene = "/Nothing:")
    {
        _bench = UiBench.WithContent(scene);
        TestWorld.BeginSave();
        IapService.Instance.Store = Store;
        if (isOpen)
            Open();
        IapService.Instance.PurchaseProductComplete += result => Notes.Add($"{result.ProductId} {result.ResultCode}");
    }

    public DesktopStore Store { get; } = new();

    public Scene Scene => _bench.Scene;

    /// <summary>What everybody has heard.</summary>
    public List<string> Notes { get; } = [];

    /// <summary>The texts that the player reads just now, by their keys.</summary>
    public IEnumerable<string> Messages => _bench.World.FindAll<CommonAlert>().Select(alert => alert.GetComponentInChildren<LocalizedTextModule>()!.Key);

    public void Open()
    {
        var config = new EngineIapConfig();
        IapServiceHelper.Configure(config);
        IapService.Instance.Run(config);
        Run(0.1f);
    }

    public void Run(float seconds) => _bench.Run(seconds);
    public void Dispose() => _bench.Dispose();
}
