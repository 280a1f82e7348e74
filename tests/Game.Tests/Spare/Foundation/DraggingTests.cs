using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class DraggingTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };
    private readonly Draggable _card;

    public DraggingTests()
    {
        var canvas = _world.CreateObject("Canvas").AddComponent<Canvas>();
        _card = _world.CreateObject("Card", canvas.Transform).AddComponent<Image>().SceneObject.AddComponent<Draggable>();
        _card.SceneObject.AddComponent<DraggableMobile>();
        _world.Tick();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void EverybodyIsAskedAndOneCanCallADragOff()
    {
        var asked = new List<int>();
        _card.Dragged += _ => Answer(1, false);
        _card.Dragged += _ => Answer(2, true);
        _card.Dragged += _ => Answer(3, false);
        _world.Ui.Press(_card);
        _world.Ui.DragTo(new Vector2(500, 300));

        Assert.Equal([1, 2, 3], asked);
        Assert.Equal((false, true, false), (_card.IsDragBeganCancelled, _card.IsDraggedCancelled, _card.IsDragEndedCancelled));

        bool Answer(int who, bool isOff)
        {
            asked.Add(who);
            return isOff;
        }
    }

    [Fact]
    public void ADragEndsWhenTheGameIsPutAside()
    {
        var ends = 0;
        _card.DragEnded += _ => ++ends < 0;
        _world.Ui.Press(_card);
        _world.Ui.DragTo(new Vector2(500, 300));
        _world.ReportPause(true);
        Assert.Equal(1, ends);
        _world.ReportPause(false);
        _world.Ui.Release();
        Assert.Equal(1, ends);
    }
}
