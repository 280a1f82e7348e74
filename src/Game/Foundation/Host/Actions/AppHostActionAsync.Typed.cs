namespace Tidemark.Game;

/// <summary>As <see cref="AppHostActionAsync"/>, with a value for the callback.</summary>
public sealed class AppHostActionAsync<T>(AppHostLayer layer, Func<IAppHost, T, CancellationToken, Task> action, T value) : IAppHostAction
{
    private readonly Func<IAppHost, T, CancellationToken, Task> _action = action ?? throw new ArgumentNullException(nameof(action));

    public AppHostLayer Layer { get; } = layer;

    public Task Execute(IAppHost host, CancellationToken token) => _action(host, value, token);

    public override string ToString() => AppHostAction.Describe(_action);
}
