using System.Globalization;

namespace Tidemark.Game;

/// <summary>Shows how many people live on the main island. For each worker it counts two relatives.</summary>
public sealed class WorkersCounter : DeferredBehaviour
{
    private const int Household = 3;

    [Authored(IsMain = true)] private Text _workersCountText = null!;
    [Authored] private bool _autoUpdate = true;

    private SettlementWorkerContainer? _container;

    protected override void DeferredOnEnable()
    {
        _container = GameSaveData.Current.GetSettlementWorkerContainer(GameSaveData.LevelName);
        if (_autoUpdate)
            _container.SettlementWorkersCountChanged += Show;
        Show(_container.SettlementWorkersCount);
    }

    protected override void DeferredOnDisable() => _container?.SettlementWorkersCountChanged -= Show;

    private void Show(int workers) => _workersCountText.Value = (Household * workers).ToString(CultureInfo.InvariantCulture);
}
