namespace Tidemark.Game;

/// <summary>Holds scoped services until it is disposed.</summary>
public interface IServiceScope : IServiceProvider, IDisposable
{
    IServiceContainer ServiceContainer { get; }
}
