namespace Tidemark.Game.Tests;

public sealed class LookupTests : IDisposable
{
    private readonly World _world = new(GameContent.Shared) { ThrowsErrors = true };

    private interface IDiary;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void WhatExistsOnceIsFoundAgainAfterItHasGone()
    {
        Assert.Null(Captain.Instance);
        var first = _world.CreateObject("First").AddComponent<Captain>();
        Assert.Same(first, Captain.Instance);
        var second = _world.CreateObject("Second").AddComponent<Captain>();
        Assert.Same(first, Captain.Instance);
        _world.Destroy(first.SceneObject);
        _world.Tick();
        Assert.Same(second, Captain.Instance);
    }

    [Fact]
    public void AComponentIsMadeWhereOneIsNeeded()
    {
        var error = Assert.Throws<NullReferenceException>(() => PolymorphicComponentSingleton<IDiary>.GetInstanceOnScene<Diary>());
        Assert.Equal("Failed to create singleton instance of Tidemark.Game.Tests.LookupTests+Diary.", error.Message);
        Assert.Null(PolymorphicComponentSingleton<IDiary>.GetInstanceOnScene<Diary>(allowNull: true));
        Assert.False(PolymorphicComponentSingleton<IDiary>.HasInstance);

        var diary = PolymorphicComponentSingleton<IDiary>.GetInstance<Diary>();
        Assert.Equal(nameof(Diary), diary!.Name);
        Assert.Same(diary, PolymorphicComponentSingleton<IDiary>.GetInstanceOnScene<Diary>());
        Assert.Null(PolymorphicComponentSingleton<IDiary>.GetInstance<Captain>());
    }

    [Fact]
    public void SettingsAreFoundByTheirClass()
    {
        var assets = LoomkitAssets.Instance!;
        Assert.NotNull(assets.BackButtonAction);
        Assert.NotNull(assets.RadialGradientSprite);
        Assert.Same(assets, PolymorphicScriptableSingleton<SettingsAsset>.GetInstanceFromResources<LoomkitAssets>("Any/Folder/LoomkitAssets"));
        Assert.Same(PolymorphicSingleton<object>.GetInstance<List<int>>(), PolymorphicSingleton<object>.GetInstance<List<int>>());
    }

    [Fact]
    public void AServiceCanBeAnObjectThatIsMadeWhenSomebodyAsks()
    {
        using var container = new ServiceContainer();
        container.CreateSceneObjectService<Diary>().BindTo<IDiary>().AsSingleton();
        Assert.Null(_world.Find<Diary>());
        Assert.Same(container.GetRequiredService<IDiary>(), _world.Find<Diary>());
        Assert.Same(container.GetService<IDiary>(), _world.Find<Diary>());

        container.CreateSceneObjectService<SceneObject>().SetPathToResource("Any/Folder/RowLantern").BindTo<SceneObject>().AsTransient();
        var lantern = container.GetRequiredService<SceneObject>();
        Assert.NotSame(lantern, container.GetService<SceneObject>());
        Assert.False(lantern.IsTemplate);
    }

    [Fact]
    public void ALazyValueIsMadeWhenItIsRead()
    {
        var made = 0;
        var once = LazyValue<int>.Create(() => ++made);
        Assert.False(once.IsValueCreated);
        Assert.Equal((1, 1), (once.Value, once.Value));
        once.Reinitialize();
        Assert.Equal(1, once.Value);

        var again = LazyValue<int>.Create(() => ++made, allowReinitialization: true);
        again.Reinitialize();
        again.Reinitialize();
        Assert.Equal(3, again.Value);
    }

    private sealed class Captain : Singleton<Captain>;

    private sealed class Diary : Component, IDiary;
}
