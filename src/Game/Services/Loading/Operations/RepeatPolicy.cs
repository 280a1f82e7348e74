namespace Tidemark.Game;

/// <summary>Tries an operation until it works or no attempts are left.</summary>
public sealed class RepeatPolicy : IAsyncOperationPolicy
{
    private const float Pause = 1;      // seconds

    /// <summary>How many times the operation is tried in all; 0 or less for no limit.</summary>
    public int Attempts { get; set; } = 3;

    public async Task ExecuteAsync(IAsyncOperation operation, CancellationToken token)
    {
        var view = (operation as IOperation)?.ProgressView;
        for (var attempt = 1; ; attempt++)
        {
            await operation.ExecuteAsync(token);
            if (operation is IOperation { Status: OperationStatus.Succeeded } || attempt == Attempts)
                return;
            if (AddressableUtils.IsInternetReachable())
            {
                await World.Current.Tasks.Delay(Pause, token);
                continue;
            }
            view?.ShowError("Internet connection required.", "no_internet_connection", animate: true);
            await AddressableUtils.WaitForInternetReachableAsync(token);
            view?.HideError(animate: true);
        }
    }
}
