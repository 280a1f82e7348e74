namespace Tidemark.Game;

/// <summary>Adds a subject's own steps to the start-up.</summary>
public interface IAppHostModule
{
    void AttachToAppHostBuilder(IAppHostBuilder builder);
}
