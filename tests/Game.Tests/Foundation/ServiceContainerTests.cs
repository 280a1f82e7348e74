namespace Tidemark.Game.Tests;

public sealed class ServiceContainerTests
{
    private readonly ServiceContainer _container = new();

    private interface ITool;

    private interface IStore;

    [Fact]
    public void TheLatestServiceIsHandedOutAndAListHoldsAll()
    {
        _container.CreateService<Axe>().BindTo<ITool>().AsSingleton();
        _container.CreateService<Saw>().BindTo<ITool>().AsSingleton();

        Assert.IsType<Saw>(_container.GetService<ITool>());
        Assert.Collection(_container.GetRequiredServices<ITool>(), first => Assert.IsType<Axe>(first), second => Assert.Same(_container.GetService<ITool>(), second));
        Assert.Null(_container.GetServices<IStore>());
        Assert.Equal("There is no service of type 'Tidemark.Game.Tests.ServiceContainerTests+IStore'.", Assert.Throws<InvalidOperationException>(_container.GetRequiredService<IStore>).Message);
    }

    [Fact]
    public void AReservedAbstractionStaysReservedAndAFailedRegistrationLeavesNothing()
    {
        _container.CreateService<Axe>().ExclusivelyBindTo<ITool>().AsSingleton();
        var count = _container.Count;

        Assert.Throws<InvalidOperationException>(() => _container.CreateService<Saw>().BindTo<IStore>().BindTo<ITool>().AsSingleton());
        Assert.Throws<InvalidOperationException>(() => _container.CreateService<Axe>().BindTo<IStore>().AsSingleton());
        Assert.Throws<ArgumentNullException>(() => _container.CreateService().BindTo<IStore>().AsSingleton());
        Assert.Equal(count, _container.Count);
        Assert.False(_container.ContainsAbstraction<IStore>());

        _container.CreateService<Shed>().BindTo<IStore>().AsSingleton();
        Assert.Throws<InvalidOperationException>(() => _container.CreateService<Saw>().ExclusivelyBindTo<IStore>().AsSingleton());
    }

    [Fact]
    public void ServicesAreMadeWithOthersAndTheirErrorsNameTheCircle()
    {
        _container.CreateService<Shed>().BindTo<IStore>().AsSingleton();
        var error = Assert.Throws<InvalidOperationException>(_container.GetRequiredService<IStore>);
        Assert.Contains("No constructor", error.Message);

        // What failed is tried anew once the missing service is there.
        _container.CreateService<Axe>().BindTo<ITool>().AsSingleton();
        Assert.Same(_container.GetService<ITool>(), ((Shed)_container.GetRequiredService<IStore>()).Tool);

        _container.CreateService<Narcissus>().BindTo<Narcissus>().AsSingleton();
        const string Name = "Tidemark.Game.Tests.ServiceContainerTests+Narcissus";
        var circle = string.Join(Environment.NewLine, $"A circular dependency was detected for the service of type '{Name}'.", $"{Name} ->", Name);
        Assert.Equal(circle, Assert.Throws<InvalidOperationException>(_container.GetRequiredService<Narcissus>).Message);
    }

    [Fact]
    public void ScopesKeepTheirOwnServicesAndDisposeTheYoungestFirst()
    {
        List<string> disposed = [];
        var ready = new Bell("ready", disposed);
        _container.AddSingletonService<Bell, ICloneable>(ready);
        _container.CreateService(typeof(string)).SetImplementationFactory(_ => new Bell("first", disposed)).BindTo<IDisposable>().AsScoped();
        _container.CreateService(typeof(object)).SetImplementationFactory(_ => new Bell("second", disposed)).BindTo<IAsyncDisposable>().AsScoped();
        using var scope = _container.CreateScope();

        var own = scope.GetService(typeof(IDisposable));
        Assert.Same(own, scope.GetService(typeof(IDisposable)));
        Assert.NotSame(own, _container.GetService(typeof(IDisposable)));
        scope.GetService(typeof(IAsyncDisposable));
        Assert.Same(ready, scope.GetService(typeof(ICloneable)));

        scope.Dispose();
        Assert.Equal(["second", "first"], disposed);
        Assert.Throws<ObjectDisposedException>(() => scope.GetService(typeof(IDisposable)));
        _container.Dispose();
        Assert.Equal(["second", "first", "first"], disposed);
        Assert.Throws<ObjectDisposedException>(() => _container.GetService(typeof(IDisposable)));
        Assert.True(_container.ContainsAbstraction<ICloneable>());
    }

    [Fact]
    public void OnlyTheVeryRegistrationCanBeTakenBack()
    {
        var axe = new ServiceDescriptor(new Axe(), [new ServiceBinding(typeof(ITool))]);
        _container.AddService(axe);

        Assert.False(_container.RemoveService(new ServiceDescriptor(new Axe(), axe.Bindings)));
        Assert.True(_container.RemoveService(axe));
        Assert.False(_container.ContainsAbstraction<ITool>());
        Assert.Equal(3, _container.Count);
    }

    [Fact]
    public async Task OtherThreadsMayAskWhileServicesAreRegistered()
    {
        Type[] types = [.. typeof(World).Assembly.GetTypes().Take(300)];
        var asking = Task.Run(() =>
        {
            while (_container.Count < types.Length + 3)
                _container.ContainsAbstraction<ITool>();
        });
        foreach (var type in types)
            _container.CreateService(type).BindTo(type).AsSingleton();
        await asking;
        Assert.True(_container.ContainsAbstraction(types[^1]));
    }

    [Theory]
    [InlineData(typeof(Dictionary<string, int[][,]>), "System.Collections.Generic.Dictionary<string, int[][,]>")]
    [InlineData(typeof(Dictionary<string, int>.Enumerator), "System.Collections.Generic.Dictionary<string, int>+Enumerator")]
    public void MessagesNameTypesAsCodeDoes(Type type, string name) => Assert.Equal(name, type.DisplayName());

    private sealed class Axe : ITool;

    private sealed class Saw : ITool;

    private sealed class Shed(ITool tool) : IStore
    {
        public ITool Tool { get; } = tool;
    }

    private sealed class Narcissus(Narcissus other)
    {
        public Narcissus Other { get; } = other;
    }

    private sealed class Bell(string name, List<string> disposed) : ICloneable, IDisposable, IAsyncDisposable
    {
        public object Clone() => this;
        public void Dispose() => disposed.Add(name);
        public ValueTask DisposeAsync() => default;
    }
}
