namespace Tidemark.Game.Edition;

/// <summary>The services of the edition's publisher. On the desktop there are only stand-ins, unless a test brings others.</summary>
public sealed class Tessel
{
    public static Tessel Current => World.Current.State<Tessel>();

    public IAdManager Ads { get; set; } = new DesktopAds();
    public IStatisticsManager Statistics { get; set; } = new SilentStatistics();
    public ICoreManager Core { get; set; } = new DesktopCore();
    public IPayManager Pay { get; set; } = new DesktopPay();
    public IToolManager Tool { get; set; } = new DesktopTool();
}
