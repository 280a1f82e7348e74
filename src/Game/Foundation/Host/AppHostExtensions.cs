namespace Tidemark.Game;

public static class AppHostExtensions
{
    public static Task RunAsync(this IAppHost host) => host.RunAsync(AppCancellationTokenSource.GlobalToken);
}
