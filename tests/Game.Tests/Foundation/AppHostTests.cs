/*
 * Follows the application host from its builder to running services, with actions, plugins,
 * modules and a splash that write their names into one shared list. The order of that list is the
 * proof: layers run from Core through Environment to Application, whatever order they were added
 * in. The host is reached through static members, while the world drives its tasks frame by frame.
 * The last tests cover the input service, both as a default service of the host and on its own.
 */
namespace Tidemark.Game.Tests;

public sealed class AppHostTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so neither the world nor the list of
    /// steps carries over.
    /// </summary>
    private readonly World _world = new();
    private readonly List<string> _steps = [];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void TheWalkGoesDownTheLayersAndAwaitsEveryStep()
    {
        var splash = new Splash(_steps);
        var builder = AppHost.CreateDefault().SetApplicationSplash(splash)
            .AddRunAction(AppHostLayer.Application, _ => _steps.Add("play"))
            .AddRunAction(AppHostLayer.Environment, async (_, token) =>
            {
                // Really waits a frame, so "play" would come before "load" if the host did not
                // await this step.
                await _world.Tasks.NextFrame(token);
                _steps.Add("load");
            })
            .AddRunAction(AppHostLayer.Core, _ => _steps.Add("run core"))
            .AddConfigureAction(AppHostLayer.Core, _ => _steps.Add("configure core"))
            // The action knows its layer; the argument does not count.
            .AddRunAction(AppHostLayer.Core, new AppHostAction(AppHostLayer.Application, _ => _steps.Add("play on")));

        // The world must keep ticking here, or the awaited frame would never come. Within
        // Application, "play" precedes "play on" because it was added first.
        _world.RunUntil(builder.RunAsync());
        Assert.Equal(["show", "configure core", "run core", "load", "play", "play on", "hide"], _steps);
        Assert.Same(AppHost.Instance, AppHost.ServiceContainer.GetService<IAppHost>());
        Assert.Throws<InvalidOperationException>(() => AppHost.AttachAppHost(AppHost.CreateDefault().Build()));
        Assert.Throws<ArgumentNullException>(() => AppHost.AttachAppHost(null!));
    }

    /// <summary>
    /// A failure in Environment ends the start: "play" is not reached and the splash is not hidden.
    /// In the two service layers the error is logged and the start goes on. The callback given to
    /// Run comes in either case.
    /// </summary>
    [Theory]
    [InlineData(AppHostLayer.Environment, false)]
    [InlineData(AppHostLayer.CommonServiceModules, true)]
    [InlineData(AppHostLayer.CommonServices, true)]
    public void AFailingStepIsNamedAndOnlyAServiceCanBeDoneWithout(AppHostLayer layer, bool goesOn)
    {
        using var log = new LogCapture();
        var hasEnded = false;
        AppHost.CreateDefault().SetApplicationSplash(new Splash(_steps))
            .AddConfigureAction(layer, FailToLoad)
            .AddRunAction(AppHostLayer.Application, _ => _steps.Add("play"))
            .Run(_ => hasEnded = true);
        // Run hands back nothing to await, so the world is given a moment to finish the start.
        _world.Run(0.1f);

        Assert.Equal($"{typeof(AppHostTests).FullName}.{nameof(FailToLoad)}: The save is gone.", Assert.Single(log.Errors));
        Assert.Equal(goesOn ? ["show", "play", "hide"] : ["show"], _steps);
        Assert.True(hasEnded);
    }

    [Fact]
    public void AModuleIsAddedOnceAndAttachesAtOnce()
    {
        var module = new Module(_steps);
        var builder = AppHost.CreateDefault().AddModule(module);
        // No host has been built yet, so the attaching happens inside AddModule itself.
        Assert.Equal(["attached"], _steps);
        Assert.Equal("Module 'Module' already exists.", Assert.Throws<InvalidOperationException>(() => builder.AddModule(module)).Message);
        // The refused second call must throw before it attaches, which leaves a single entry.
        Assert.Equal(["attached"], _steps);
    }

    [Fact]
    public void APluginTakesPartInEachOfItsLayers()
    {
        var builder = AppHost.CreateDefault().AddPlugin(new Plugin(_steps)).AddRunAction(AppHostLayer.Environment, _ => _steps.Add("load"));
        _world.RunUntil(builder.RunAsync());
        // The plugin names Application before Core, but the host's order wins. Each layer is
        // configured and run before the next one begins, with "load" from Environment in between.
        Assert.Equal(["configure Core", "run Core", "load", "configure Application", "run Application"], _steps);
    }

    [Fact]
    public void ServicesAreFoundFromTheMomentTheyAreThere()
    {
        // Before a host runs, the container throws while UserInputService.Instance is merely null.
        // Running a host without the service changes nothing about that null, and ServiceSingleton
        // throws.
        Assert.Throws<InvalidOperationException>(() => AppHost.ServiceContainer);
        Assert.Null(UserInputService.Instance);
        var host = AppHost.CreateDefault().Build();
        _world.RunUntil(host.RunAsync());
        Assert.Null(UserInputService.Instance);
        Assert.Throws<InvalidOperationException>(() => ServiceSingleton<IUserInputService>.Instance);

        Assert.True(UserInputService.TryConfigureDefaultService(host));
        // The service is already configured by the call above, so a second attempt reports false.
        Assert.False(UserInputService.TryConfigureDefaultService(host));
        UserInputService.TryRunDefaultService(host, new UserInputServiceConfig());
        Assert.Same(UserInputService.Instance, ServiceSingleton<IUserInputService>.Instance);
    }

    [Fact]
    public void InputComesBackExactlyAsItWas()
    {
        var service = new CommonUserInputService();
        service.Run(new UserInputServiceConfig());
        var (walk, shout) = (new InputAction("Walk", InputActionType.Value, "<Keyboard>/w"), new InputAction("Shout", InputActionType.Button, "<Keyboard>/s"));
        walk.Enable();

        service.IsEnabled = false;
        // Switching off twice is the point: the second time nothing is enabled, and remembering
        // that would lose Walk.
        service.IsEnabled = false;
        Assert.Empty(_world.Input.EnabledActions);
        service.IsEnabled = true;
        // Shout was never enabled, so switching back on must not wake it.
        Assert.Equal((true, false, true), (walk.IsEnabled, shout.IsEnabled, _world.Input.Pointing.IsEnabled));
    }

    /// <summary>
    /// A named method rather than a lambda, because the logged error is expected to contain its
    /// name.
    /// </summary>
    private static void FailToLoad(IAppHost host) => throw new IOException("The save is gone.");

    private sealed class Splash(List<string> steps) : IAppSplash
    {
        public Task ShowAsync(CancellationToken token)
        {
            steps.Add("show");
            return Task.CompletedTask;
        }

        public Task HideAsync(CancellationToken token)
        {
            steps.Add("hide");
            return Task.CompletedTask;
        }
    }

    private sealed class Plugin(List<string> steps) : IAppHostPlugin
    {
        /// <summary>
        /// Listed against the running order on purpose, so the test can tell the two apart.
        /// </summary>
        public IEnumerable<AppHostLayer> Layers => AppHostLayerUtils.ToEnumerable(AppHostLayer.Application, AppHostLayer.Core);
        public Task ConfigureAsync(IAppHost host, AppHostLayer layer, CancellationToken token) => Note($"configure {layer}");
        public Task RunAsync(IAppHost host, AppHostLayer layer, CancellationToken token) => Note($"run {layer}");

        private Task Note(string step)
        {
            steps.Add(step);
            return Task.CompletedTask;
        }
    }

    private sealed class Module(List<string> steps) : IAppHostModule
    {
        public void AttachToAppHostBuilder(IAppHostBuilder builder) => steps.Add("attached");
    }
}
