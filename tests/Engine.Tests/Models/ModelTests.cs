using System.Numerics;

namespace Tidemark.Engine.Tests.Models;

public sealed class ModelTests : IDisposable
{
    private readonly ContentLibrary _content = new();
    private readonly World _world;

    public ModelTests()
    {
        _content.AddText("Palm.model.yaml", """
            parts:
              - { box: 1 0.5 1 }
              - joint: trunk
                at: 0 1 0
                parts: [{ box: 1 }, { joint: crown, at: 0 1 0, box: 2 }]
            """);
        _content.AddText("Beach.scene.yaml", """
            /Camera: { Camera, position: 0 2 -40 }
            /Palm: { Model: Palm }
            /Broken: { Model: Palm, position: 5 0 0, /crown: { position: 0 1 0, /Nut: { position: 1 0 0 } } }
            """);
        _world = new World(_content) { ThrowsErrors = true };
        _world.LoadScene("Beach");
        _world.Tick();
    }

    private SceneObject Crown => Object("Broken").Find("crown")!;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void AChildNamedLikeAJointStandsThereAndCarriesWhatHangsOnIt()
    {
        Assert.Equal(new Vector3(6, 3, 0), Crown.Find("Nut")!.Transform.Position);
        Assert.Equal(new Vector3(5, 3, 0), Crown.Transform.Position);
        Assert.Equal(5, Highest("Broken"), 0.01f);

        Crown.Transform.LocalPosition -= Vector3.UnitY;
        Crown.Transform.LocalScale = new Vector3(0.5f);
        _world.Tick();
        Assert.Equal(3, Highest("Broken"), 0.01f);

        Crown.Transform.Position = new Vector3(5, 7, 0);
        Assert.Equal(new Vector3(5, 7, 0), Crown.Transform.Position);
    }

    [Fact]
    public void APartHidesWithItsObjectAndComesBackWithIt()
    {
        Crown.SetActive(false);
        _world.Tick();
        Assert.Equal(2, Highest("Broken"), 0.01f);
        Assert.Equal(4, Highest("Palm"), 0.01f);

        Crown.SetActive(true);
        _world.Tick();
        Assert.Equal(5, Highest("Broken"), 0.01f);

        _world.Destroy(Crown);
        _world.Run(0.1f);
        Assert.Equal(2, Highest("Broken"), 0.01f);
    }

    [Fact]
    public void EqualModelsShareTheirMeshes()
    {
        _world.Instantiate(Object("Palm"));
        _world.Instantiate(Object("Broken"));
        _world.Tick();
        Assert.Equal(6, _world.Graphics.Pictures[0].Meshes.Count);
        Assert.Equal(3, _world.Graphics.Pictures[0].Meshes.Select(shown => shown.Mesh).Distinct().Count());
    }

    [Fact]
    public void WhatAnObjectShowsMayChange()
    {
        _content.AddText("Stump.model.yaml", "parts: [{ box: 1 0.2 1 }]");
        Object("Broken").GetComponent<Model>()!.Shape = _content.Find<ModelRecipe>("Stump");
        _world.Tick();
        Assert.Equal(0.2f, Highest("Broken"), 0.01f);
    }

    private SceneObject Object(string name) => _world.ActiveScene.Roots.Single(root => root.Name == name);

    private float Highest(string name) => Object(name).GetComponent<Model>()!.Bounds.Max.Y;
}
